namespace FiveLanes.Game;

/// <summary>A spring that throws the runner to a target, once.</summary>
public sealed class GoToTargetTriggerPoint : Component
{
    const string Runner = "GetItemBox";

    public ClipPlayer? springAnim;

    Volume? mTrigger;

    protected override void OnStart() => mTrigger = Object.Get<Volume>();

    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Name == Runner) own.Enabled = false;
    }

    /// <summary>Puts the spring back to rest, ready for the next runner.</summary>
    public void Reset()
    {
        mTrigger?.Enabled = true;
        if (springAnim == null) return;
        // Shows the first pose of its clip.
        springAnim.Play();
        springAnim.Sample();
        springAnim.Stop();
    }
}
