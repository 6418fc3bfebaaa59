namespace FiveLanes.Game;

/// <summary>The values with which a racer drives in this race: its vehicle's row and the upgrades of its car.</summary>
public sealed class SEHCharacterUseData(SEHCharacterData _data)
{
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
    static int CommonGetCarId(int characterId) => CMCarData.dataMap.Values.FirstOrDefault(car => car.pCharacterId == characterId)?.id ?? 0;

    // Units per second
    public float GetMaxSpeed() => _data.fMoveSpeed + mInfoBase.GetSpeedVal();
    public float GetAcceSpeed() => _data.fAccSpeed + mInfoBase.GetAcceVal();
    public float GetSpeedUpValue() => _data.fSpeedUpValue + mInfoBase.GetNO2Val();
    public float GetOvertakeValue() => _data.fOvertakeValue + mInfoBase.GetNO2Val();
    public float GetBeginSpeedUpValue() => _data.fBeginSpeedUpValue + mInfoBase.GetNO2Val();
    public float GetClickSpeedUpValue() => _data.fClickSpeedUpValue + mInfoBase.GetNO2Val();

    /// <summary>Share of the speed that a collision leaves.</summary>
    public float GetColSlow() => _data.fColSlowValue;
}
