namespace FiveLanes.Game;

/// <summary>Says from which <see cref="Pool"/> its object comes; -1: from none.</summary>
public sealed class ObjectID : Component
{
    public int ID = -1;

    public void SetID(int id) => ID = id;
    public int GetID() => ID;
}
