namespace FiveLanes.Game;

/// <summary>For trying out a page in a debug run: a key gives items, and all currency bars show it.</summary>
public sealed class MyTest01 : Component
{
    public EGlobalPropID id;
    public int count;
    public Key key;

    protected override void Update()
    {
        if (!SystemCaller.Instance.GameDebug || !World.Current.Keys.IsPressed(key)) return;
        RCPlayerData.Instance.AddAll((int)id, count);
        RefreshUI();
    }

    public void RefreshUI()
    {
        var player = RCPlayerData.Instance;
        player.Save();
        foreach (var bar in World.Current.FindAll<UICostInfo>()) bar.UpdatePlayerInfo(player);
    }
}
