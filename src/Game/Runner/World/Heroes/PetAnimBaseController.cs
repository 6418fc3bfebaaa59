namespace FiveLanes.Game;

/// <summary>Plays a pet's states one after the other.</summary>
public sealed class PetAnimBaseController : Component
{
    AnimationBase? CurAnimation;

    /// <summary>1: shows off, 2: eats, 3: stands, 4: flies.</summary>
    public Dictionary<int, AnimationBase> PetAnimDic { get; private set; } = [];

    public void Enter()
    {
        PetAnimDic = new() { [1] = new PetShowFSM(), [2] = new PetEatFSM(), [3] = new PetStandFSM(), [4] = new PetFlyFSM() };
        foreach (var state in PetAnimDic.Values) state.SetAnimator(Object.Get<Animator>());
    }

    public void Show() => ChangeStateAnim(PetAnimDic[1]);
    public void Eat() => ChangeStateAnim(PetAnimDic[2]);
    public void Stand() => ChangeStateAnim(PetAnimDic[3]);
    public void Fly() => ChangeStateAnim(PetAnimDic[4]);

    public void ChangeStateAnim(AnimationBase state)
    {
        CurAnimation?.Exit();
        CurAnimation = state;
        state.Enter();
    }
}

public sealed class PetShowFSM() : ClipState("Show");
public sealed class PetEatFSM() : ClipState("Eat");
public sealed class PetStandFSM() : ClipState("Stand");
public sealed class PetFlyFSM() : ClipState("Fly");
