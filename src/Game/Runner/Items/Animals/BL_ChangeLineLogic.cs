namespace FiveLanes.Game;

public sealed class BL_ChangeLineLogic() : BehaviourLogic(EAnimalBehaviour.ChangeLine)
{
    int mTargetIndex;

    /// <summary>
    /// From the lanes beside the middle it changes to the middle, from there to either side. In the outer lanes it stays.
    /// </summary>
    protected override void OnActive()
    {
        base.OnActive();
        PlayAnimation(CFG.CHANGE_LINE);
        var lane = (int)MathF.Round(Thing.Position.X / RoadDefine.ROAD_SIDE_WIDTH);
        mTargetIndex = lane switch { 0 => RandomHelper.GetRandom(1000) <= 500 ? -1 : 1, -1 or 1 => 0, _ => lane };
    }

    protected override void OnLogicUpdate(float deltaTime)
    {
        Run(deltaTime);
        var time = Owner.ANIMAL_CHANGE_LINE_MAX_TIME;
        var x = float.Lerp(Thing.Position.X, mTargetIndex * RoadDefine.ROAD_SIDE_WIDTH, Math.Min((mTimePass + deltaTime) / time, 1));
        Thing.Position = Thing.Position with { X = x };
        UpdateToFinish(deltaTime, time);
    }
}
