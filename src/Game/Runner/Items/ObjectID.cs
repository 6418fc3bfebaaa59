namespace FiveLanes.Game;

/// <summary>Tells which <see cref="Pool"/> its object comes from; -1: none.</summary>
public sealed class ObjectID : Component
{
    public int ID = -1;

    public void SetID(int id) => ID = id;
    public int GetID() => ID;
}
