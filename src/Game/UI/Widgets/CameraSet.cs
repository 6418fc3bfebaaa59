namespace FiveLanes.Game;

/// <summary>Models that stand in front of the main camera, behind a page.</summary>
public abstract class CameraSet
{
    readonly List<SceneObject> models = [];

    /// <summary>The figure that plays on it.</summary>
    protected Animator? Role { get; set; }

    /// <returns>Null without a template: the set does without it.</returns>
    protected SceneObject? Place(string path, Vector3 at, Vector3 euler)
    {
        if (CameraManager.Instance.pMainCamera?.pCamera is not { } eye || World.Current.Assets.Template(path)?.Copy(eye.Object) is not { } model) return null;
        (model.LocalPosition, model.LocalEuler) = (at, euler);
        models.Add(model);
        return model;
    }

    public void Release()
    {
        foreach (var model in models) model.Destroy();
        models.Clear();
        Role = null;
    }
}
