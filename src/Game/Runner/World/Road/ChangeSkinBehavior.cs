namespace FiveLanes.Game;

/// <summary>Gives everything below its object another tint, and the old ones back.</summary>
public sealed class ChangeSkinBehavior : Component
{
    readonly Dictionary<MeshView, Color> mDictMatOriginal = [];

    protected override void OnStart()
    {
        foreach (var view in Object.GetAllBelow<MeshView>(inactive: true)) mDictMatOriginal[view] = view.Tint;
    }

    /// <param name="materialId">A row of the materials' table.</param>
    public void ChangeMaterial(string materialId)
    {
        if (materialId == "") return;
        if (!int.TryParse(materialId, out var id)) Logger.Error($"no material \"{materialId}\"");
        else if (CfgCollectorManager.Instance.pMaterialCfgReader.GetData(id) is { } row && World.Current.Assets.Material(row.pResPath) is { } material)
            foreach (var view in mDictMatOriginal.Keys) view.Tint = material.Tint;
    }

    public void ResetMaterial()
    {
        foreach (var (view, tint) in mDictMatOriginal) view.Tint = tint;
    }
}
