namespace FiveLanes.Game;

/// <summary>A soft shadow below a driver of the menu's scene.</summary>
public sealed class UICharacterShadow
{
    const string Rig = "Prefabs/MSHero/Shadow_Main";

    public SceneObject? pTransform { get; private set; }
    public SceneObject? pShadowTrans => pTransform?.Find("ShadowObj_Main");

    /// <param name="index">The driver's index, see <see cref="MainSceneDef"/>.</param>
    /// <returns>False without a template.</returns>
    public bool InitShadow(SceneObject parent, int index)
    {
        pTransform = World.Current.Assets.Template(Rig)?.Copy(parent);
        if (pShadowTrans is not { } shadow) return false;
        var scene = MainSceneDef.Instance;
        (shadow.LocalPosition, shadow.LocalEuler) = (scene.pShadowObjPos[index], scene.pShadowObjRota[index]);
        return true;
    }

    public void Release()
    {
        pTransform?.Destroy();
        pTransform = null;
    }
}
