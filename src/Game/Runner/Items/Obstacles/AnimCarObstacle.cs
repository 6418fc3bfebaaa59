namespace FiveLanes.Game;

/// <summary>A parked car waits, drives, and has stopped for good.</summary>
public enum EAnimalCarState { Static, StartUp, Over }

/// <summary>A parked car that drives off before the player.</summary>
public sealed class AnimCarObstacle : AnimObstacleReal
{
    /// <summary>How far ahead of the player it starts.</summary>
    public float StartUpDictance = 150;

    public EAnimalCarState AnimalCarBehaviour { get; private set; }

    public AnimCarObstacle()
    {
        forwardMul = 2;
        PhyOBstacleType = EPHY_OBSTACLE_TYPE.Box;
        pItemType = EItemType.PhyObstacle;
    }

    protected override void OnInit()
    {
        base.OnInit();
        SwitchLogic(EAnimalCarState.Static);
    }

    public void SwitchLogic(EAnimalCarState carState) => AnimalCarBehaviour = carState;

    protected override bool IsDriving(float ahead)
    {
        if (AnimalCarBehaviour == EAnimalCarState.Static && ahead < StartUpDictance) SwitchLogic(EAnimalCarState.StartUp);
        return AnimalCarBehaviour == EAnimalCarState.StartUp;
    }

    public override void HitAway(Vector3 dir, float force)
    {
        base.HitAway(dir, force);
        SwitchLogic(EAnimalCarState.Over);
    }
}
