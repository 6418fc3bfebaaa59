namespace FiveLanes.Game;

/// <summary>The values with which a racer drives in this race: those of its vehicle's row, and the upgrades of its car.</summary>
public sealed class SEHCharacterUseData(SEHCharacterData _data)
{
    // The racer's own copies: a change counts in this race only
    public float fMoveSpeed { get; set; } = _data.fMoveSpeed;
    public float fAccSpeed { get; set; } = _data.fAccSpeed;
    public float fSpeedUpValue { get; set; } = _data.fSpeedUpValue;
    public float fOvertakeValue { get; set; } = _data.fOvertakeValue;
    public float fBeginSpeedUpValue { get; set; } = _data.fBeginSpeedUpValue;
    public float fClickSpeedUpValue { get; set; } = _data.fClickSpeedUpValue;
    public float fColSlowValue { get; set; } = _data.fColSlowValue;

    CMCarBase mInfoBase = new();

    /// <summary>Takes the player's own upgrades.</summary>
    public void CommonGetData(int characterId) => mInfoBase = RCPlayerData.Instance.GetCMCarBase(CommonGetCarId(characterId));

    /// <summary>Takes the given levels.</summary>
    public void GetAISetCarBase(int characterId, int speed, int acceleration, int nitro, int defence) =>
        mInfoBase = RCPlayerData.Instance.GetCMCarBaseSetData(CommonGetCarId(characterId), speed, acceleration, nitro, defence);

    /// <summary>Draws random levels, none below this one.</summary>
    public void GetAIRandCarBase(int characterId, int level) =>
        mInfoBase = RCPlayerData.Instance.GetRandomCMCarBase(level, CommonGetCarId(characterId));

    /// <summary>The first car that drives by this row; 0 for none.</summary>
    public static int CommonGetCarId(int characterId) => CMCarData.dataMap.Values.FirstOrDefault(car => car.pCharacterId == characterId)?.id ?? 0;

    // Units per second
    public float GetMaxSpeed() => fMoveSpeed + mInfoBase.GetSpeedVal();
    public float GetAcceSpeed() => fAccSpeed + mInfoBase.GetAcceVal();
    public float GetSpeedUpValue() => fSpeedUpValue + mInfoBase.GetNO2Val();
    public float GetOvertakeValue() => fOvertakeValue + mInfoBase.GetNO2Val();
    public float GetBeginSpeedUpValue() => fBeginSpeedUpValue + mInfoBase.GetNO2Val();
    public float GetClickSpeedUpValue() => fClickSpeedUpValue + mInfoBase.GetNO2Val();

    /// <summary>Share of the speed that a collision leaves.</summary>
    public float GetColSlow() => fColSlowValue;
}
