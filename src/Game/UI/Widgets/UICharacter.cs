namespace FiveLanes.Game;

/// <summary>One driver of the main menu, who can be touched.</summary>
public sealed class UICharacter
{
    const string CHARACTER_PATH = "Prefabs/Characters/{0}_UI";

    public SceneObject? pTransform { get; private set; }
    public Animator? pAnimator { get; private set; }

    /// <summary>Setting it keeps the place in the world.</summary>
    public SceneObject? parent
    {
        get => pTransform?.Parent;
        set => pTransform?.SetParent(value);
    }

    public Vector3 localPosition
    {
        get => pTransform?.LocalPosition ?? default;
        set { if (pTransform != null) pTransform.LocalPosition = value; }
    }

    public Quaternion localRotation
    {
        get => pTransform?.LocalRotation ?? Quaternion.Identity;
        set { if (pTransform != null) pTransform.LocalRotation = value; }
    }

    public Vector3 localScale
    {
        get => pTransform?.LocalScale ?? Vector3.One;
        set { if (pTransform != null) pTransform.LocalScale = value; }
    }

    /// <returns>False when there is no such model; then nothing is ever shown.</returns>
    public bool Init(string characterId)
    {
        var path = string.Format(CHARACTER_PATH, characterId);
        if (World.Current.Assets.Template(path) is not { } template)
        {
            Logger.Error($"Missing Object {path}");
            return false;
        }
        pTransform = template.Copy();
        pTransform.Name = characterId + "_UI";
        pAnimator = pTransform.Get<Animator>();
        var touch = pTransform.Add<Volume>();
        touch.Size = new(2, 2, 1);
        touch.At = new(0, 1, 0);
        return true;
    }

    public void Show()
    {
        if (pAnimator != null) pAnimator.Enabled = true;
        pTransform?.SetActive(true);
    }

    public void Hide()
    {
        if (pAnimator != null) pAnimator.Enabled = false;
        pTransform?.SetActive(false);
    }

    public void Release()
    {
        pTransform?.Destroy();
        (pTransform, pAnimator) = (null, null);
    }
}
