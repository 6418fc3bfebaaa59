namespace FiveLanes.Game;

/// <summary>The tasks of the day, and the level that they lead to.</summary>
public sealed class CMTaskPanel : UIBoxBase
{
    /// <summary>Shown when a level is reached.</summary>
    const string LevelEffect = "Effect/EUI_VicP_05";

    readonly List<CMTaskItem> mListTaskItem = [];
    SceneObject? mObjOrigin;
    UIImage? mImgLvl, mImgFill;
    UIText? mTxtLvl;
    int mCurRank;

    public override void OnCreate()
    {
        base.OnCreate();
        GetButton("TaskBoard/CloseContent/BtnClose", Hide);
        mObjOrigin = Object.Find("TaskBoard/ScrollView/Viewport/Content/Item");
        mImgLvl = GetElement<UIImage>("TaskBoard/LvlContent/Lvl");
        mImgFill = GetElement<UIImage>("TaskBoard/LvlContent/ImgFill");
        mTxtLvl = GetElement<UIText>("TaskBoard/LvlContent/Text");
    }

    public override void OnShow()
    {
        base.OnShow();
        MainSceneDef.Instance.StopAllRoleAudio();
        Object.Find(LevelEffect)?.SetActive(false);
        // A new day has other tasks.
        RCPlayerData.Instance.RefreshTask();
        FillRows();
        RefreshLvl(false);
    }

    void FillRows()
    {
        if (mObjOrigin == null) return;
        var tasks = RCPlayerData.Instance.pListCurTaskID;
        for (var i = 0; i < tasks.Count; i++)
        {
            if (i == mListTaskItem.Count)
            {
                if (AddElement<CMTaskItem>(mObjOrigin, "Item" + i) is not { } made) return;
                made.OnItemAward = OnItemAward;
                made.OnItemSelect = OnItemSelect;
                mListTaskItem.Add(made);
            }
            mListTaskItem[i].InitItem(tasks[i]);
            mListTaskItem[i].Show();
        }
    }

    /// <param name="isRefresh">Shows an effect when the level is higher than before.</param>
    void RefreshLvl(bool isRefresh)
    {
        var level = RCUILogic.Instance.GetRank(out var goal);
        var experience = RCPlayerData.Instance.GetPropNum((int)EGlobalPropID.Exp);
        mImgLvl?.SetSpritWithActive(ImagePathDef.TASKPANELPATH, level);
        if (isRefresh && level > mCurRank)
        {
            PlaySound(AudioNameDef.Task);
            Object.Find(LevelEffect)?.SetActive(false);
            Object.Find(LevelEffect)?.SetActive(true);
        }
        mCurRank = level;
        mImgFill?.image?.Fill = (float)experience / goal;
        mTxtLvl?.SetText($"{Math.Min(experience, goal)}/{goal}");
    }

    void OnItemAward(CMTaskItem item)
    {
        if (!item.CanAward) return;
        Purse.Give(item.Rewards.ToDictionary(reward => reward.Id, reward => reward.Count), () => RCPlayerData.Instance.SetTaskFinish(item.pId));
        item.RefreshUI();
        RefreshLvl(true);
    }

    /// <summary>Leads to where the task can be done.</summary>
    void OnItemSelect(CMTaskItem item)
    {
        Hide();
        var goal = CMTaskData.dataMap[item.pId].pLevelType;
        if (goal == 0) Log.Info("进行无尽");
        switch (goal)
        {
            case 0 when !RCPlayerData.Instance.GetEndlessOpen():
                UIManager.Instance.ShowTip("请先解锁无尽");
                break;
            case 0 or 1: Open<CMLevelPanel>(); break;
            case 10: Open<CMCarPanel>(); break;
        }
    }

    public override void OnHide()
    {
        base.OnHide();
        RCUILogic.Instance.GreetAgain();
    }
}

/// <summary>A task with its progress, its reward, and the button that fits.</summary>
public sealed class CMTaskItem : UIElement
{
    UIText? mTxtDetail, mTxtProp, mTxtExp, mTxtFill;
    UIImage? mImgTask, mImgFill, mImgProp, mImgHad;
    UIButton? mBtnAward, mBtnSelect;
    int target;

    public int pId { get; private set; }
    public Action<CMTaskItem>? OnItemAward { get; set; }
    public Action<CMTaskItem>? OnItemSelect { get; set; }

    CMTaskData Row => CMTaskData.dataMap[pId];

    int Progress => Row.pCollectType == 0 ? 0 : RCPlayerData.Instance.GetResetInfo(Row.pCollectType);

    /// <summary>Reached and not yet taken.</summary>
    public bool CanAward => Progress >= target && RCPlayerData.Instance.HasTaskID(pId) && !RCPlayerData.Instance.GetTaskFinish(pId);

    /// <summary>An item, then experience.</summary>
    public List<Amount> Rewards
    {
        get
        {
            var text = Row.pTargetNum.TryGetValue(target, out var own) ? own : Row.pTargetNum.Values.First();
            return [.. text.Split('-', StringSplitOptions.RemoveEmptyEntries).Select(Amount.Parse)];
        }
    }

    public override void OnCreate()
    {
        base.OnCreate();
        mImgTask = GetElement<UIImage>("Task");
        mTxtDetail = GetElement<UIText>("TxtDetail");
        mTxtProp = GetElement<UIText>("Prop/Num");
        mTxtExp = GetElement<UIText>("Exp/Num");
        mTxtFill = GetElement<UIText>("FillBG/Num");
        mImgFill = GetElement<UIImage>("FillBG/Fill");
        mImgProp = GetElement<UIImage>("Prop");
        mImgHad = GetElement<UIImage>("ImgHad");
        mBtnAward = GetButton("BtnAward", () => OnItemAward?.Invoke(this));
        mBtnSelect = GetButton("BtnSelect", () => OnItemSelect?.Invoke(this));
    }

    public void InitItem(int id)
    {
        pId = id;
        target = RCPlayerData.Instance.GetTaskTarget(id);
        RefreshUI();
    }

    public void RefreshUI()
    {
        mImgTask?.SetSpritWithActive(Row.pPicture);
        mTxtDetail?.SetText(string.Format(Row.pContent, target));
        mImgFill?.image?.Fill = (float)Progress / target;
        mTxtFill?.SetText($"{Math.Min(Progress, target)}/{target}");

        mBtnSelect?.SetActive(Progress < target);
        mBtnAward?.SetActive(CanAward);
        mImgHad?.SetActive(Progress >= target && !CanAward);

        if (Rewards is not [var item, .. var rest]) return;
        mImgProp?.SetSpritWithActive(ImagePathDef.GETPAENLPATH, item.Id);
        mTxtProp?.SetText(item.Count);
        if (rest is [var experience, ..]) mTxtExp?.SetText("+" + experience.Count);
    }
}
