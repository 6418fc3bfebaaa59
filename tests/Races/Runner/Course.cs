using FiveLanes.Game;

namespace FiveLanes.Races;

/// <summary>The runner game without a window: one run after the other.</summary>
sealed class Course(string? saves = null) : Stadium(saves)
{
    /// <summary>Seconds after which a run won't finish any more, and after which an endless run was long enough.</summary>
    const float MaxTime = 240, LongEnough = 600;

    /// <summary>Seconds without a step forward that count as stuck.</summary>
    const float Stuck = 8;

    /// <summary>With the same seed it ends the same, whatever was run before. Only a page that shows for the first time costs a tick more.</summary>
    public void Hold(Run run)
    {
        var endless = run.Stage == Runs.Endless;
        var stages = DataCenter.Instance.PassData;
        (stages.curGamePass, stages.PassInfo[run.Stage]) = (Math.Max(1, run.Stage), 0);
        stages.PassInfo[0] = 1; // no lesson any more
        DataCenter.Instance.PlayerData.TaskInfo[run.Stage] = 0;
        world.Tick(); // the last change of states ends one tick after its pages have come
        AlignSteps();
        RandomHelper.InitRandom(run.Seed);
        if (endless) Enter<GSEndless>();
        else Enter<GSGame>();

        var thread = Environment.CurrentManagedThreadId;
        world.Assets.Loaded += SeeRead;
        var pilot = new Pilot(world, run.Habits, run.Seed);
        var (before, hearts, stood, place) = (Traveller.Current, 0, 0f, Vector3.Zero);
        while (true)
        {
            pilot.Steer();
            world.Tick();
            run.Time += Clock.TickTime;
            if (Traveller.Current is { } player)
            {
                var left = player.Life.Left;
                if (player == before && left < hearts) run.HitBy.Add(pilot.Culprit);
                (before, hearts, run.HeartsLeft) = (player, left, left);
                if (GameStateManager.Instance.pCurrentGS is GSGame or GSEndless) run.Way = player.Body.Position.Z;
                stood = player.Body.Position == place ? stood + Clock.TickTime : 0;
                place = player.Body.Position;
            }
            if (UIManager.Instance.IsShown<DLVictoryPanel>() || UIManager.Instance.IsShown<DLFailurePanel>()) break;
            if (UIManager.Instance.IsShown<DLReBornPanel>())
            {
                // An endless run ends here.
                if (endless) break;
                run.Revives++;
                Driver.Press(UIManager.Instance.GetUIPage<DLReBornPanel>()!, "PackInfo/BuyBtn");
            }
            if (run.Time > LongEnough && endless) break;
            if (stood < Stuck && (run.Time < MaxTime || endless)) continue;
            run.Fault = $"{(stood < Stuck ? "never ends" : "is stuck")} at {run.Way:f0}, {string.Join(", ", world.FindAll<UIBoxBase>().Where(page => page.Object.ActiveInTree).Select(page => page.GetType().Name))}";
            break;
        }
        world.Assets.Loaded -= SeeRead;
        (run.Coins, run.Score, run.Stars) = (GameData.Instance.Spec_Coin, GameData.Instance.Score, stages.PassInfo[run.Stage]);
        Enter<GSMain>();

        // It may stop the picture. Only the first runs can tell.
        void SeeRead(object asset)
        {
            if (Environment.CurrentManagedThreadId == thread) run.Fault ??= $"waits for {Judge.NameOf(asset)} after {run.Time:f1} s";
        }
    }

    void Enter<T>() where T : GameState, new()
    {
        var before = GameStateManager.Instance.pCurrentGS;
        GameStateManager.Instance.ChangeGS<T>();
        Until(() => GameStateManager.Instance.pCurrentGS is T now && now != before && !GameSceneManager.Instance.IsLoading);
    }
}
