namespace FiveLanes.Game.Tests;

/// <summary>Runs of the runner game, from the loading page to the end.</summary>
public sealed class RunnerGameTests : RunningGame
{
    void Begin<TState>(int stage) where TState : GameState, new()
    {
        StartGame();
        DataCenter.Instance.PassData.curGamePass = stage;
        Enter<TState>();
    }

    static float Z => Traveller.Current!.Position.Z;

    [Fact]
    public void The_road_of_a_stage_is_built_ahead_of_the_car_and_taken_away_behind_it()
    {
        Begin<GSGame>(1);
        var road = CreateSectionManager.Instance;
        while (Z < road.pEndPoint.Z)
        {
            var before = Z;
            world.Run(0.5f);
            Assert.InRange(road.pSectionList[0].pLeavePosition.Z, Z - RoadDefine.ROAD_RECYCLE_DISTANCE, float.MaxValue);
            Assert.InRange(road.pSectionList[^1].pLeavePosition.Z, Z + 200, Z + 600);
            Assert.Equal(road.pEndPoint.Z - Z, GameData.Instance.Distance, 3);
        }
        Assert.Contains(road.pSectionList, section => section.pSectionId == 107);
    }
}
