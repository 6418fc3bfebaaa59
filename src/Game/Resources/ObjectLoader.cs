namespace FiveLanes.Game;

/// <summary>
/// Loads assets into holders, for callers that say when they no longer need them. Most of the game takes assets from
/// <see cref="World.Assets"/>, which needs no such care. Paths are the same: below the resource folder, without ending. What isn't there,
/// or is of another kind, is null, and nothing is logged.
/// </summary>
public static class ObjectLoader
{
    /// <param name="createDefaultInstance">Also make one copy, which goes with the holder.</param>
    public static ResGameObject? LoadGameObject(string objPath, bool createDefaultInstance) => ResGameObject.Create(objPath, createDefaultInstance);

    public static ResTextAsset? LoadTextAsset(string objPath) => ResTextAsset.Create(objPath);

    public static ResTexture2D? LoadTexture2D(string objPath) => ResTexture2D.Create(objPath);

    public static ResMaterial? LoadMaterial(string objPath) => ResMaterial.Create(objPath);
    public static ResSprite? LoadSprite(string objPath) => ResSprite.Create(objPath);

    /// <summary>A picture for pages, without a holder.</summary>
    public static Texture? GetSpriteBySpriteHolder(string objPath) => string.IsNullOrEmpty(objPath) ? null : World.Current.Assets.Texture(objPath);
}
