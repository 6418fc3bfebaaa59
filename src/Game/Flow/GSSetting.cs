namespace FiveLanes.Game;

/// <summary>Before the menu in debug runs: a page of switches.</summary>
public sealed class GSSetting : GameState
{
    /// <summary>Of the menu that follows: this state needs none.</summary>
    public const string SCENE_NAME = GSMain.SCENE_NAME;

    public static void JumpToUI(Type ui) => GSMain.JumpToUI(ui);

    public GSSetting()
    {
        pGameState = EGameState.GSMain;
        pGameMode = EGameMode.UI;
    }

    public override void JumpGS()
    {
        if (UIManager.Instance.CreateAndGetUIPage<UIAllControlPanel>() is not { } page)
        {
            World.Current.Post(GameStateManager.Instance.ChangeGS<GSMain>); // this one has to become current first
            return;
        }
        page.SetParam(_ => GameStateManager.Instance.ChangeGS<GSMain>());
        page.Show();
    }
}
