namespace FiveLanes.Game;

/// <summary>A pet that runs along.</summary>
public sealed class Pet : Entity
{
    PetAnimBaseController PetAnimController => Object.GetOrAdd<PetAnimBaseController>();

    public void Show() => PetAnimController.Show();
    public void Eat() => PetAnimController.Eat();
    public void Stand() => PetAnimController.Stand();
    public void Fly() => PetAnimController.Fly();

    public override void Exit() => Object.Destroy();
}

/// <summary>Lets a pet do one thing after the other.</summary>
public sealed class PetAnimBaseController : Component
{
    AnimationBase? CurAnimation;

    public void Show() => ChangeStateAnim(new PetShowFSM());
    public void Eat() => ChangeStateAnim(new PetEatFSM());
    public void Stand() => ChangeStateAnim(new PetStandFSM());
    public void Fly() => ChangeStateAnim(new PetFlyFSM());

    void ChangeStateAnim(AnimationBase state)
    {
        CurAnimation?.Exit();
        CurAnimation = state;
        state.SetAnimator(Object.Get<Animator>());
        state.Enter();
    }
}

public sealed class PetShowFSM() : ClipState("Show");
public sealed class PetEatFSM() : ClipState("Eat");
public sealed class PetStandFSM() : ClipState("Stand");
public sealed class PetFlyFSM() : ClipState("Fly");
