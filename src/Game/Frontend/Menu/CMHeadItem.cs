namespace FiveLanes.Game;

/// <summary>A head to choose.</summary>
public sealed class CMHeadItem : UIElement
{
    UIImage? mImgBG;
    int mId;

    public Action<int>? OnItemSelect { get; set; }

    /// <summary>It is the chosen one.</summary>
    public bool pIsClick { get; private set; }

    CMRankEditorData Row => CMRankEditorData.dataMap[mId];
    public string pHeadName => Row.pImgHead;

    public override void OnCreate()
    {
        base.OnCreate();
        mImgBG = GetElement<UIImage>("");
        GetCover("BtnSelect", () =>
        {
            if (!pIsClick) OnItemSelect?.Invoke(mId);
        });
    }

    public void InitItem(int id) => mId = id;

    public void ResetIsCurHead(bool isClick)
    {
        pIsClick = isClick;
        mImgBG?.SetSprit(ImagePathDef.RANKPAENLPATH, Row.pImgBG + (isClick ? "" : "_s"));
        // Drivers that the player doesn't have are pale.
        mImgBG?.SetColor(Color.White with { A = RCPlayerData.Instance.GetRoleUnlock(Row.pRoleId) ? 1 : 0.35f });
    }
}
