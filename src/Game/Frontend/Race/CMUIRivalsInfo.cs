namespace FiveLanes.Game;

/// <summary>What the championship and the fruit contest share: heads along the lower edge for the rivals behind the player.</summary>
public abstract class CMUIRivalsInfo : UIElement
{
    readonly List<SceneObject> heads = [];

    /// <summary>Copied for each rival.</summary>
    SceneObject? mObjOriginHead;

    protected CMGamePanel mGamePanel = null!;

    protected static List<SEHAIPlayer> Rivals => SEHCharacterManager.Instance.pLstAIPlayer;

    public void SetGamePanel(CMGamePanel panel) => mGamePanel = panel;

    public override void OnCreate()
    {
        base.OnCreate();
        mObjOriginHead = Object.Find("Heads/1");
        mObjOriginHead?.SetActive(false);
    }

    public override void OnShow()
    {
        base.OnShow();
        if (mObjOriginHead == null || mGamePanel.pCharacter is not { } player) return;
        foreach (var rival in Rivals)
        {
            var head = mObjOriginHead.Copy(mObjOriginHead.Parent);
            head.Name = rival.m_strPlayerName + "_Head";
            head.Get<Picture>()!.Texture = Face(rival);
            head.Add<CMRaceHeadItem>().Create(player, rival);
            head.SetActive(true);
            heads.Add(head);
        }
    }

    public override void OnHide()
    {
        base.OnHide();
        foreach (var head in heads) head.Destroy();
        heads.Clear();
    }

    /// <summary>Hides the heads for the rest of the race.</summary>
    public void StopBottonHead()
    {
        foreach (var head in heads) head.Get<CMRaceHeadItem>()?.SetHeadStatue(ERaceHeadStatue.Stop);
    }

    protected static Texture? Face(SEHCharacter racer) =>
        UIImage.Load(string.Format(ImagePathDef.GAMEPANELPATH, CMRoleInfoData.dataMap[int.Parse(racer.m_strPlayerName)].pRaceImg));
}
