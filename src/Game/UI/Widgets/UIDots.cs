namespace FiveLanes.Game;

/// <summary>A row of dots of which one is lit. Its first child is the sample for them all, and the child of a dot is its light.</summary>
public sealed class UIDots : UIElement
{
    readonly List<SceneObject> lights = [];

    public void Fill(int count)
    {
        if (Object.Children is not [var sample, ..]) return;
        sample.SetActive(false);
        for (var i = 0; i < count; i++) lights.Add(sample.Copy(Object, active: true).Children[0]);
    }

    public void Choose(int index)
    {
        for (var i = 0; i < lights.Count; i++) lights[i].SetActive(i == index);
    }
}
