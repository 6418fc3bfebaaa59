namespace FiveLanes.Game;

/// <summary>A badge: its child "Img" is shown or hidden.</summary>
public sealed class UIImageDot : UIImage
{
    SceneObject? ChildImg;

    public override void OnCreate()
    {
        base.OnCreate();
        Object.SetActive(true);
        ChildImg = Object.Find("Img");
        if (ChildImg == null) Log.Error("UIImageDot Havn't Img Name");
    }

    public void ShowAndHide(bool flag) => ChildImg?.SetActive(flag);
}

/// <summary>A box with a reward: its picture and count.</summary>
public class UIImageBoxDot : UIImage
{
    UIImage? ContentsImg;
    UIText? Count;

    public int Index { get; protected set; }
    public int Contentcount { get; private set; }
    public bool BtnTipUse { get; private set; } = true;

    /// <summary>The reward was taken before.</summary>
    public bool AlreadyGetFlag { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        Object.SetActive(true);
        ContentsImg = GetElement<UIImage>("Img");
        Count = GetElement<UIText>("Count");
        if (ContentsImg == null) Log.Error("UIImageDot Havn't ContentsImg,Count,BackImg Name");
        if (Count == null) Log.Error("2UIImageDot Havn't ContentsImg,Count,BackImg Name");
    }

    public virtual void AlreadyGet(bool flag) => AlreadyGetFlag = flag;

    public virtual void InitInfo(int count, string contextImg, bool flag, int _index, string TipText, bool btnTipUse)
    {
        Contentcount = count;
        AlreadyGet(flag);
        Index = _index;
        BtnTipUse = btnTipUse;
    }

    /// <summary>"0" shows no count.</summary>
    public void InitInfo(string _count, string _contextImg, int _specID)
    {
        if (_count != "0") Count?.SetText(_count);
        Count?.SetActive(_count != "0");
        ContentsImg?.SetSprit(ImagePathDef.DLCOMMONPATH, _contextImg);
    }
}

/// <summary>The box of the seventh day: up to three rewards.</summary>
public sealed class UIImageBoxListDot : UIImageBoxDot
{
    const int LastDay = 7;

    public override void AlreadyGet(bool flag)
    {
        base.AlreadyGet(flag);
        Object.Find("Img")?.SetActive(flag);
    }

    /// <param name="pathImg">Folder of the items' pictures, with "/" at the end.</param>
    public override void InitInfo(int count, string pathImg, bool flag, int _index, string tip, bool btnTip)
    {
        if (SDaysData.dataMap.TryGetValue(LastDay, out var day))
            foreach (var ((id, amount), place) in day.reward.Zip(["", "2", "3"]))
            {
                if (Object.Find("Contents" + place)?.Get<Picture>() is { } picture) picture.Override = Load(pathImg + id);
                if (Object.Find("Count" + place)?.Get<Label>() is { } label) label.Text = amount < 1000 ? $"x{amount}" : $"x{amount / 1000}k";
            }
        AlreadyGet(flag);
        Index = _index;
    }
}
