namespace FiveLanes.Game;

// Places on the board that the player may take during the race.
public sealed partial class CMUIEndlessInfo
{
    /// <summary>The next place is announced when it is fewer metres away than this.</summary>
    const int Near = 1000;

    const int LastRank = 100;

    // Seconds that praise stays.
    const float BestTime = 3, PassedTime = 2;

    enum Chase { Far, Near, Passed }

    /// <summary>Until then the place that was passed last is praised.</summary>
    float mPraiseLeft;

    SceneObject? mObjRecord, mObjBest;
    UIText? mTxtNext, mTxtPassed, mTxtOverTake;

    /// <summary>What the banner says, and about which place.</summary>
    Chase mChase;
    int mAnnounced;

    /// <summary>Metres of the place that is being chased.</summary>
    int mTopRecord;
    bool mIsPlayBestRecord;

    /// <summary>The place that is being chased; 0 when none is left.</summary>
    public int pTopRank { get; private set; }

    void FindBoard()
    {
        mObjBest = Object.Find("MiddleRight/Record/ImgBest");
        mObjRecord = Object.Find("MiddleRight/Record/Item");
        mTxtNext = GetElement<UIText>("MiddleRight/Record/Item/Next");
        mTxtOverTake = GetElement<UIText>("MiddleRight/Record/Item/Next/OverTake");
        mTxtPassed = GetElement<UIText>("MiddleRight/Record/Item/Passed");
    }

    void StartChase()
    {
        mObjBest?.SetActive(false);
        mIsPlayBestRecord = false;
        RCPlayerData.Instance.GetRankTop20(out var own);
        mPraiseLeft = 0;
        Aim(own <= LastRank ? own - 1 : LastRank);
        Announce(Chase.Far, 0);
    }

    void Aim(int rank)
    {
        pTopRank = rank;
        if (rank > 0) mTopRecord = RCPlayerData.Instance.GetRankRecord(rank);
    }

    void LookAtBoard()
    {
        var best = RCPlayerData.Instance.pBestEndlessDis;
        if (!mIsPlayBestRecord && best > 0 && Distance > best) StartRoutine(PraiseBest());

        if (pTopRank > 0 && Distance > mTopRecord)
        {
            while (pTopRank > 0 && Distance > mTopRecord) Aim(pTopRank - 1);
            Announce(Chase.Passed, pTopRank + 1);
            mPraiseLeft = PassedTime;
        }
        else if ((mPraiseLeft -= TimeManager.deltaTime) > 0) return;
        else if (pTopRank > 0 && mTopRecord - Distance <= Near)
        {
            Announce(Chase.Near, pTopRank);
            mTxtOverTake?.SetText(mTopRecord - Distance);
        }
        else Announce(Chase.Far, 0);
    }

    IEnumerator<Wait> PraiseBest()
    {
        mIsPlayBestRecord = true;
        mObjBest?.SetActive(true);
        yield return Wait.Seconds(BestTime);
        mObjBest?.SetActive(false);
    }

    void Announce(Chase chase, int rank)
    {
        if (chase == mChase && rank == mAnnounced) return;
        (mChase, mAnnounced) = (chase, rank);
        mObjRecord?.SetActive(chase != Chase.Far);
        if (chase == Chase.Far) return;
        var text = chase == Chase.Near ? mTxtNext : mTxtPassed;
        mTxtNext?.SetActive(text == mTxtNext);
        mTxtPassed?.SetActive(text == mTxtPassed);
        text?.SetText(rank);
        if (mObjRecord?.Get<Picture>() is { } banner)
            banner.Texture = UIImage.Load(string.Format(ImagePathDef.GAMEPANELPATH, chase == Chase.Near ? "zbcywj" : "cywj"));
    }
}
