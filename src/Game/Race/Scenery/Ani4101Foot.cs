namespace FiveLanes.Game;

/// <summary>Switches the animators of a driver on foot.</summary>
public sealed class Ani4101Foot : Component
{
    public Animator[] Animator = [];

    public void ActiveAnimator() => Switch(true);
    public void DeActiveAnimator() => Switch(false);

    void Switch(bool on)
    {
        foreach (var animator in Animator) animator.Enabled = on;
    }
}
