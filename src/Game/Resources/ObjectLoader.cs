namespace FiveLanes.Game;

/// <summary>
/// The one door to assets: paths below the resource folder, without ending. What isn't there, or is of another kind, is null,
/// and nothing is logged.
/// </summary>
public static class ObjectLoader
{
    /// <param name="createDefaultInstance">Also make one copy, which goes with the holder.</param>
    public static ResGameObject? LoadGameObject(string objPath, bool createDefaultInstance) => ResGameObject.Create(objPath, createDefaultInstance);

    public static ResTextAsset? LoadTextAsset(string objPath) => ResTextAsset.Create(objPath);

    public static ResTexture2D? LoadTexture2D(string objPath) => ResTexture2D.Create(objPath);

    public static ResMaterial? LoadMaterial(string objPath) => ResMaterial.Create(objPath);
    public static ResSprite? LoadSprite(string objPath) => ResSprite.Create(objPath);

    /// <summary>A picture for pages.</summary>
    public static Texture? GetSpriteBySpriteHolder(string objPath)
    {
        var holder = LoadTexture2D(objPath);
        var picture = holder?.pTexture;
        holder?.Destroy();
        return picture;
    }
}
