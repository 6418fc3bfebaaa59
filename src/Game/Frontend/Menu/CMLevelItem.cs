namespace FiveLanes.Game;

/// <summary>A kind of race in the list: locked, or open with its rank and experience.</summary>
public sealed class CMLevelItem : UIElement
{
    /// <summary>The bar covers this part of the remaining way in a second, and ends when less than BarEnd is left.</summary>
    const float BarSpeed = 3, BarEnd = 0.02f;

    UIImage? mImgBg, mImgUpFill;
    SceneObject? mObjUnLock, mRankEffect;
    UIButton? mBtnTip;

    /// <summary>Rank and experience, once for the chosen race and once for the others.</summary>
    LevelBar? select, unSelect;

    public int pId { get; private set; }
    public Action<int>? OnItemSelect { get; set; }
    public Action<int>? OnItemLockTip { get; set; }

    public override void OnCreate()
    {
        base.OnCreate();
        mImgBg = GetElement<UIImage>("");
        mObjUnLock = Object.Find("Content/ObjUnLock");
        select = GetElement<LevelBar>("Content/ObjUnLock/ObjSelect");
        unSelect = GetElement<LevelBar>("Content/ObjUnLock/ObjUnSelect");
        mImgUpFill = GetElement<UIImage>("Content/ObjUnLock/ObjSelect/ImgUpFill");
        mRankEffect = Object.Find("Content/Effect/EUI_LvlP_02");
        mBtnTip = GetCover("BtnTip", () => OnItemLockTip?.Invoke(pId));
        GetCover("Content/ObjUnLock/BtnSelect", () => OnItemSelect?.Invoke(pId));
    }

    public void InitItem(int id)
    {
        pId = id;
        var bar = id == RCPlayerData.ChampionshipEntry ? "xg_gj_t" : "xg_sg_t";
        select?.mImgFill?.SetSprit(ImagePathDef.LEVELPANELPATH, bar);
        unSelect?.mImgFill?.SetSprit(ImagePathDef.LEVELPANELPATH, bar);
        mImgUpFill?.SetSprit(ImagePathDef.LEVELPANELPATH, bar + "_02");
    }

    public void RefreshUI()
    {
        var record = RCPlayerData.Instance;
        mRankEffect?.SetActive(false);
        mImgUpFill?.SetActive(false);
        mObjUnLock?.SetActive(record.GetUniqueLevelUnLock(pId));
        var rank = record.GetUniqueLevelRank(pId);
        var share = (float)record.GetUniqueLevelExp(pId) / GlobalInitValue.pLevelRankNeedExp[rank - 1];
        select?.Show(rank, share);
        unSelect?.Show(rank, share);
    }

    public void DisplaySelectUI(bool isSelect)
    {
        var isOpen = RCPlayerData.Instance.GetUniqueLevelUnLock(pId);
        var look = !isOpen ? "_x" : isSelect ? "_y" : "";
        mImgBg?.SetSprit(ImagePathDef.LEVELPANELPATH, CMLevelData.dataMap[pId].pImgLevel + look);
        mBtnTip?.SetActive(!isOpen);
        select?.Object.SetActive(pId != RCPlayerData.EndlessEntry && isSelect);
        unSelect?.Object.SetActive(pId != RCPlayerData.EndlessEntry && !isSelect);
    }

    /// <summary>Lets the bar of the chosen race grow by experience that the record already has, with a burst for a new rank.</summary>
    public IEnumerator<Wait> DisplayUpEft(int exp, int lastRank, int newRank)
    {
        if (select?.mImgFill?.image is not { } bar || mImgUpFill?.image is not { } goal) yield break;
        float now = RCPlayerData.Instance.GetUniqueLevelExp(pId), need = GlobalInitValue.pLevelRankNeedExp[lastRank - 1];
        bar.Fill = (now - exp) / need;
        goal.Fill = Math.Min(1, now / need);
        mImgUpFill.SetActive(true);
        while (goal.Fill - bar.Fill > BarEnd)
        {
            yield return Wait.Tick;
            bar.Fill = float.Lerp(bar.Fill, goal.Fill, TimeManager.deltaTime * BarSpeed);
        }
        bar.Fill = goal.Fill;
        if (newRank > lastRank)
        {
            yield return Wait.Seconds(0.2f);
            mRankEffect?.SetActive(true);
            yield return Wait.Seconds(0.35f);
        }
        RefreshUI();
    }

    sealed class LevelBar : UIElement
    {
        UIText? mTxtLvl;

        public UIImage? mImgFill { get; private set; }

        public override void OnCreate()
        {
            base.OnCreate();
            mImgFill = GetElement<UIImage>("ImgFill");
            mTxtLvl = GetElement<UIText>("TxtLvl");
        }

        public void Show(int rank, float share)
        {
            mTxtLvl?.SetText(rank);
            mImgFill?.image?.Fill = share;
        }
    }
}
