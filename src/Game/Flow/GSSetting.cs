namespace FiveLanes.Game;

/// <summary>Before the menu in debug runs: a page of switches.</summary>
public sealed class GSSetting : GameState
{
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
