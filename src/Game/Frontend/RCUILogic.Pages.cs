namespace FiveLanes.Game;

// Quick access to pages, to the role and car of the menu scene, and to places on the canvas.
public sealed partial class RCUILogic
{
    CMMainScene? mMainScene;
    CMMainPanel? mMainPanel;
    CMGamePanel? mGamePanel;

    public CMGamePanel? GetGamePanel() => Page(ref mGamePanel);
    public CMMainScene? GetMainScene() => Page(ref mMainScene);
    public CMMainPanel? GetMainPanel() => Page(ref mMainPanel);

    /// <summary>The known page, looked up again when it was destroyed with its scene.</summary>
    static T? Page<T>(ref T? known) where T : UIBoxBase =>
        known.Alive() ? known : known = GameStateManager.Instance.pCurrentGS?.CreateAndGetUIPage<T>();

    /// <summary>The roles of the menu scene, while it shows.</summary>
    public CJRoleManage? GetRoleManager() => GetMainScene() is { pIsShow: true } scene ? scene.pRoleManager : null;

    /// <summary>Shows a role with its car in the menu scene: the one in play, or the given one.</summary>
    public void ActiveRoleAndCar(bool isDefault, int role)
    {
        if (GetRoleManager() is not { } roles) return;
        roles.ActiveModel($"{(isDefault ? RCPlayerData.Instance.pInGameModelName : role)}");
        roles.SwtichCar();
    }

    /// <summary>The car that the menu scene shows; without it the one in play.</summary>
    public int ShownCar => GetRoleManager()?.pCarManager.GetCurCarId() ?? RCPlayerData.Instance.CarInPlay;

    /// <summary>The role of the menu scene speaks when a page over it closes.</summary>
    public void GreetAgain()
    {
        if (int.TryParse(GetRoleManager()?.GetCurModelName(), out var role)) MainSceneDef.Instance.PlaySwitchRoleAudio(role);
    }

    // Places on the canvas, in its units from the middle

    /// <summary>Place of a point of the screen.</summary>
    public Vector2 GetUIAdjustPos(Vector3 screenPos, Vector2 offsetPos) =>
        UIManager.Instance.pUIPageRoot?.Get<Rect>() is { } canvas ? TransformUIPos(new(screenPos.X, screenPos.Y), canvas) + offsetPos : offsetPos;

    /// <summary>Place where a thing of the world is seen.</summary>
    /// <param name="targetCamera">Sees the thing; without one the camera of the pages.</param>
    public Vector2 GetUIAdjustPos(SceneObject targetTrans, Vector2 offsetPos, Camera? targetCamera = null) =>
        (targetCamera ?? UIManager.Instance.pUICamera) is { } camera ? GetUIAdjustPos(camera.WorldToScreen(targetTrans.Position), offsetPos) : offsetPos;

    /// <summary>What lies under a point of the screen, from the area's pivot.</summary>
    public Vector2 TransformUIPos(Vector2 value, Rect canvasRT) => canvasRT.PointFromScreen(value) ?? Vector2.Zero;
}
