namespace FiveLanes.Game.Tests;

public sealed class AssetTests
{
    [Fact]
    public void Every_template_and_scene_loads()
    {
        var assets = World.New().Assets;
        var faults = new List<string>();
        foreach (var (ending, load) in new (string, Func<string, object?>)[] { (".prefab", assets.Template), (".scene", assets.Scene) })
            foreach (var name in assets.Names(ending))
            {
                try { load(name); }
                catch (TemplateError error) { faults.Add(error.Message); }
            }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
