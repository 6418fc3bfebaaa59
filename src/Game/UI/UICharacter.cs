namespace FiveLanes.Game;

/// <summary>One driver of the main menu.</summary>
public sealed class UICharacter
{
    public SceneObject? pTransform { get; private set; }
    public Animator? pAnimator { get; private set; }

    /// <summary>Setting it keeps the place in the world.</summary>
    public SceneObject? parent
    {
        get => pTransform?.Parent;
        set => pTransform?.SetParent(value);
    }

    public bool Init(string characterId) => false;
    public void Show() { }
    public void Hide() { }
    public void Release() { }
}
