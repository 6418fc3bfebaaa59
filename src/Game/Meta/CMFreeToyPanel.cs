namespace FiveLanes.Game;

public enum EToyType { ADType, AwardType }

/// <summary>Announces a free toy, or says that it can be taken. The page itself gives nothing.</summary>
public sealed class CMFreeToyPanel : DialogPage
{
    /// <summary>This many awards are reported to the seller, each by its number.</summary>
    const int CountedAwards = 10;

    UIButton? mBtnSure, mBtnAward;
    UIImage? mImgProp, mImgDetail, mImgTomorrow, mImgTime;
    EToyType mEToyType;
    int mId;
    bool mIsNewDay;

    public override void OnCreate()
    {
        base.OnCreate();
        mImgProp = GetElement<UIImage>("Content/Prop");
        mImgDetail = GetElement<UIImage>("Content/Detail");
        mImgTomorrow = GetElement<UIImage>("Content/Tomorrw");
        mImgTime = GetElement<UIImage>("Content/Time");
        mBtnSure = GetButton("Content/BtnSure", Hide);
        mBtnAward = GetButton("Content/BtnAward", () =>
        {
            Hide();
            Open<CMFreeAwardPanel>()?.pId = mId;
        });
    }

    /// <summary>The toy to show; the caller shows the page.</summary>
    /// <param name="isNewDay">It comes tomorrow.</param>
    public void SetItem(int id, EToyType type, bool isNewDay)
    {
        (mId, mEToyType, mIsNewDay) = (id, type, isNewDay);
        var record = RCPlayerData.Instance;
        if (type == EToyType.ADType)
        {
            if (record.pIsFirstFreeToyAD != 0) return;
            Log.Info("AD OnEvent");
            SystemCaller.Instance.OnEvent("ad", "show", "1");
            record.pIsFirstFreeToyAD = 1;
        }
        else
        {
            if (record.pIsEachFirstFreeToyADAward != 0) return;
            var number = ++record.pIsEachFirstFreeToyADAwardEx;
            if (number <= CountedAwards) SystemCaller.Instance.OnEvent("ad", number == 1 ? "get" : "get" + number, "1");
            Log.Info($"Award OnEvent ad get{number}");
            record.pIsEachFirstFreeToyADAward++;
        }
        record.Save();
    }

    public override void OnShow()
    {
        base.OnShow();
        mBtnSure?.SetActive(mEToyType == EToyType.ADType);
        mBtnAward?.SetActive(mEToyType == EToyType.AwardType);
        mImgTomorrow?.SetActive(mIsNewDay);
        if (!CMFreeToyData.dataMap.TryGetValue(mId, out var row))
        {
            Log.Error($"no toy {mId}");
            return;
        }
        mImgProp?.SetSprit(ImagePathDef.FREETOYPANELPATH, row.pArt);
        mImgDetail?.SetSprit(ImagePathDef.FREETOYPANELPATH, row.pContent);
        mImgTime?.SetSprit(ImagePathDef.FREETOYPANELPATH, row.pTimeContent);
    }
}
