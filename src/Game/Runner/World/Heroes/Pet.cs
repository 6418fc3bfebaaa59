namespace FiveLanes.Game;

/// <summary>A pet that runs along, beside and a little behind the player.</summary>
public sealed class Pet : Entity
{
    static readonly Vector3 Place = new(1.7f, 0, -1.2f);

    /// <summary>Part of the way to its place that is left after a second.</summary>
    const float Lag = 0.001f;

    PetAnimBaseController PetAnimController => Object.GetOrAdd<PetAnimBaseController>();

    public void Show() => PetAnimController.Show();
    public void Eat() => PetAnimController.Eat();
    public void Stand() => PetAnimController.Stand();
    public void Fly() => PetAnimController.Fly();

    public override void Exit() => Object.Destroy();

    /// <summary>Keeps up with the player along the road, and follows to the side and upwards with a delay.</summary>
    protected override void LateUpdate()
    {
        if (Traveller.Current?.Body is not { } player) return;
        var (at, goal) = (Object.Position, player.Position + Place);
        var share = 1 - MathF.Pow(Lag, TimeManager.deltaTime);
        Object.Position = new(float.Lerp(at.X, goal.X, share), float.Lerp(at.Y, goal.Y, share), goal.Z);
    }
}

/// <summary>Plays a pet's states one after the other.</summary>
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
