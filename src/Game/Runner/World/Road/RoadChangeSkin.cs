namespace FiveLanes.Game;

/// <summary>Keeps the skin that a road piece is to have.</summary>
public sealed class RoadChangeSkin : Component
{
    public int mSkinId { get; private set; }

    /// <summary>What is no number is reported and changes nothing.</summary>
    public void SetMaterialByID(string id)
    {
        if (id == "") return;
        if (int.TryParse(id, out var skin)) mSkinId = skin;
        else Logger.Error($"no skin \"{id}\"");
    }
}
