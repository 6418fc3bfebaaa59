namespace FiveLanes.Game.Tests;

public sealed class RacingTableTests
{
    readonly World world = World.New();

    [Fact]
    public void Cars_come_in_garage_order_with_all_their_cells()
    {
        Assert.Equal([16101, 17101, 12101, 15101, 14101, 13101], CMCarData.dataMap.Keys);
        var bicycle = CMCarData.dataMap[16101];
        Assert.Equal((16101, "Bicycle", 4, 2.5f), (bicycle.id, bicycle.pCarName, bicycle.pMinSpeedLvl, bicycle.pCamSizeCarPanel));
        Assert.Equal("20004*250", bicycle.pUpCost[3]);
        Assert.Equal(0.84f, bicycle.pGetAcceVal[15]);
        Assert.Equal([0, -0.27f, 0], bicycle.pPosCarPanel);
        Assert.Empty(world.Journal.Lines);
    }
}
