namespace FiveLanes.Game;

/// <summary>The end of a stage, its start after a warm-up, or a gas station on the way, by its id.</summary>
public sealed class FinishProp : FuncProp
{
    public FinishProp() => pItemType = EItemType.FinishProp;

    protected override bool Stays => true;

    protected override void OnPick()
    {
        if (mId == (int)EnumDataDef.MSPropName.Finish) GameData.Instance.pIsWin = true;
        else if (mId == (int)EnumDataDef.MSPropName.GasStation) TaskManager.Instance.TaskCollion(TaskStyle.Oil);
        else if (mId != (int)EnumDataDef.MSPropName.Start) return;
        PropLogicManager.Instance.PropLogicChange(mId);
    }
}
