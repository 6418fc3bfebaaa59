namespace FiveLanes.Game;

/// <summary>Before the menu in debug runs: a page of switches.</summary>
public sealed class GSSetting : GameState
{
    /// <summary>Pages to come to from here.</summary>
    public static IReadOnlyList<Type> typeList => World.Current.Single<PageTypes<GSSetting>>();

    public static void JumpToUI(Type ui) => World.Current.Single<PageTypes<GSSetting>>().Add(ui);

    public GSSetting()
    {
        pGameState = EGameState.GSMain;
        pGameMode = EGameMode.UI;
    }

    public override void JumpGS()
    {
        if (UIManager.Instance.CreateAndGetUIPage<UIAllControlPanel>() is not { } page)
        {
            GameStateManager.Instance.ChangeGS<GSMain>();
            return;
        }
        page.SetParam(_ => GameStateManager.Instance.ChangeGS<GSMain>());
        page.Show();
    }
}
