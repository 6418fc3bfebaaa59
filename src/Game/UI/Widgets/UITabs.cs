namespace FiveLanes.Game;

/// <summary>A row of tabs, its children. The chosen one shows its mark, the child "Img".</summary>
public sealed class UITabs : UIElement
{
    readonly List<UIButtonImg> tabs = [];

    /// <summary>Has a child for each tab, of which only the chosen one's is shown; may be missing.</summary>
    public SceneObject? Bodies { get; set; }

    /// <summary>Called with the tab's index, from 0; also when it was chosen already.</summary>
    public Action<int>? OnChoose { get; set; }

    public int Chosen { get; private set; } = -1;

    public override void OnCreate()
    {
        base.OnCreate();
        tabs.Clear(); // found once more
        foreach (var child in Object.Children.ToArray())
        {
            var index = tabs.Count;
            var tab = GetElement<UIButtonImg>(child.Name)!;
            tab.OnBindEventClick(_ => { if (index != Chosen) Choose(index); });
            tabs.Add(tab);
        }
    }

    /// <param name="index">-1: none.</param>
    public void Choose(int index)
    {
        Chosen = index;
        for (var i = 0; i < tabs.Count; i++)
        {
            tabs[i].ShowAndHide(i == index);
            Bodies?.Children[i].SetActive(i == index);
        }
        if (index >= 0) OnChoose?.Invoke(index);
    }

    /// <summary>Takes a tab away, or brings it back.</summary>
    public void Offer(int index, bool isOpen) => tabs[index].SetActive(isOpen);
}
