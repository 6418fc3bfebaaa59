namespace FiveLanes.Game.Tests;

/// <summary>Runs of the runner game, from the loading page to the end.</summary>
public sealed class RunnerGameTests : RunningGame
{
    void Start<TState>(int stage) where TState : GameState, new()
    {
        StartGame();
        DataCenter.Instance.PassData.curGamePass = stage;
        Enter<TState>();
    }

    [Fact]
    public void A_stage_leads_to_its_finish()
    {
        Start<GSGame>(1);
        var road = CreateSectionManager.Instance;
        var car = CarManager.Instance.pHostPlayerCar!;
        for (var i = 0; i < 60*60 && car.GetCarPosition().Z < 1700; i++) {
            world.Tick();
            if (i % 120 == 0) Console.WriteLine($"{i/60} {car.GetCarPosition()} {car.pCarAI.pCurrentVelocity} hp {car.pCarData.Hp} sec {road.pCurrentSectionId} n {road.pSectionList.Count} items {road.pSectionList.Sum(s => s.pSection!.pItemList.Count)} d {GameData.Instance.Distance}");
        }
        Console.WriteLine(string.Join("\n", world.Journal.Lines.TakeLast(30)));
        Assert.Fail("x");
    }
}
