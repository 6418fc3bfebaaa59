namespace FiveLanes.Game;

/// <summary>Who races against whom: shows for a moment before the race, which begins when it hides.</summary>
public sealed class CMVSPanel : UIBoxBase
{
    // Seconds until the second sound, and from that to the end.
    const float Meeting = 1.2f, Rest = 1.3f;

    UIImage? mImgRoleBG, mImgRole, mImgRaceAI;
    SceneObject? mObjRaceContent, mObjFruitContent, mObjRaceEffect;

    public override void OnCreate()
    {
        base.OnCreate();
        mImgRoleBG = GetElement<UIImage>("RoleContent");
        mImgRole = GetElement<UIImage>("RoleContent/Role");
        mImgRaceAI = GetElement<UIImage>("RaceAIContent/ImgRaceAI");
        mObjRaceContent = Object.Find("RaceAIContent");
        mObjFruitContent = Object.Find("FruitAIContent");
        mObjRaceEffect = Object.Find("Effect/EUI_VSP_01");
    }

    public override void OnShow()
    {
        base.OnShow();
        var record = RCPlayerData.Instance;
        var role = CMRoleInfoData.dataMap[record.pInGameModelName];
        var isRace = CMLevelData.dataMap.GetValueOrDefault(record.pCurUniqueLevelID)?.pLevelType == (int)EGameType.Race;
        // The first line is a greeting for the menu.
        PlaySound(role.pAudio[RandomHelper.GetRandom(1, 3)]);

        mImgRole?.SetSprit(ImagePathDef.VSPANELPATH, role.pVSLeft);
        mImgRoleBG?.SetSprit(ImagePathDef.VSPANELPATH, isRace ? "ld" : "ld_f");
        mImgRaceAI?.SetSprit(ImagePathDef.VSPANELPATH, role.pVSRaceRight);
        mObjRaceContent?.SetActive(isRace);
        mObjFruitContent?.SetActive(!isRace);
        mObjRaceEffect?.SetActive(isRace);
        var rival = SEHCharacterManager.Instance.pLstAIPlayer.FirstOrDefault()?.m_strPlayerName;
        foreach (var picture in mObjFruitContent?.Children ?? []) picture.SetActive(picture.Name == rival);
        StartRoutine(DealyHidePanel());
    }

    IEnumerator<Wait> DealyHidePanel()
    {
        PlaySound(AudioNameDef.VS_1);
        yield return Wait.Seconds(Meeting);
        PlaySound(AudioNameDef.VS_2);
        yield return Wait.Seconds(Rest);
        Hide();
    }
}
