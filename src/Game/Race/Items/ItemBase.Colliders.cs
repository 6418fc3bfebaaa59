namespace FiveLanes.Game;

// Groups of volumes that things of the runner game show and hide as sets. They stand right below the model.
public abstract partial class ItemBase
{
    /// <summary>An addition to the type, for volumes.</summary>
    public int typeData;

    protected List<SceneObject> ColliderList { get; private set; } = [];

    protected SceneObject Model => Object.Children[0];

    /// <summary>Shows a group and puts it on a list.</summary>
    protected void AddTransform(List<SceneObject> listTransform, string transformName)
    {
        if (Model.Find(transformName) is not { } group) return;
        group.SetActive(true);
        listTransform.Add(group);
    }

    /// <summary>Tells all volumes in these groups what they belong to.</summary>
    protected void InitBaseCollider(List<SceneObject> listTF)
    {
        ColliderList = listTF;
        foreach (var collider in listTF.SelectMany(group => group.GetAllBelow<BaseCollider>())) collider.Init(this);
    }

    protected void SetColliderTransform(string transformName, bool state) => Model.Find(transformName)?.SetActive(state);

    protected void HideAllColliderTransform()
    {
        foreach (var group in ColliderList) group.SetActive(false);
    }
}
