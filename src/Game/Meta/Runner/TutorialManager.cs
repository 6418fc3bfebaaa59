namespace FiveLanes.Game;

public enum ETutorialStep { None, StartGame, SelectLevel, StartLevel, StartJump, StartAttack, FinishAll }

/// <summary>The runner game's older lessons, switched off since the guide took over.</summary>
public sealed class TutorialManager : SystemBase
{
    public static TutorialManager Instance => World.Current.Single<TutorialManager>();

    public ETutorialStep pCurrentStep { get; private set; }
    public TutorialLogic? pTutorialLogic { get; private set; }

    /// <summary>No step starts or ends any more.</summary>
    public bool pFinish { get; private set; }

    protected override void OnSystemInit() => CheckTutorial();
    protected override void OnSystemUpdate(float deltaTime) => pTutorialLogic?.Update(deltaTime);

    public void CheckTutorial() => pFinish = true;

    public void StartNextTutorial(ETutorialStep step)
    {
        if (pFinish || step == pCurrentStep) return;
        EndLogic();
        pCurrentStep = step;
        pTutorialLogic = step switch
        {
            ETutorialStep.StartGame => new TL_StartGame(),
            ETutorialStep.SelectLevel => new TL_SelectLevel(),
            ETutorialStep.StartLevel => new TL_StartLevel(),
            ETutorialStep.StartJump => new TL_StartJump(),
            ETutorialStep.StartAttack => new TL_StartAttack(),
            _ => null,
        };
        pTutorialLogic?.Init();
        pFinish = step == ETutorialStep.FinishAll;
    }

    public void FinishCurrentStep(ETutorialStep step)
    {
        if (pFinish) return;
        if (step == pCurrentStep) EndLogic();
        else Logger.Error($"Tutorial Step Error!!!! Current is {pCurrentStep} but Enter is{step}");
    }

    void EndLogic()
    {
        pTutorialLogic?.Destroy();
        pTutorialLogic = null;
    }
}

/// <summary>What a lesson does; none does anything yet.</summary>
public abstract class TutorialLogic : ObjectBase;

public sealed class TL_StartGame : TutorialLogic;
public sealed class TL_SelectLevel : TutorialLogic;
public sealed class TL_StartLevel : TutorialLogic;
public sealed class TL_StartJump : TutorialLogic;
public sealed class TL_StartAttack : TutorialLogic;
