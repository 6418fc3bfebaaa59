namespace FiveLanes.Game.Tests;

public sealed class TextTests
{
    /// <summary>After new texts: run art/font.py.</summary>
    [Fact]
    public void Every_character_of_the_games_texts_is_in_the_font()
    {
        var resources = AssetStore.Shared.Folder;
        var source = Path.Combine(resources, "../../src/Game");
        var files = Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories).Where(f => !f.Contains("/obj/"))
            .Concat(Directory.EnumerateFiles(resources, "*", SearchOption.AllDirectories).Where(f => Path.GetExtension(f) is ".prefab" or ".scene" or ".xml" or ".csv" or ".json"));
        var missing = files.SelectMany(File.ReadAllText).Distinct().Where(c => c > ' ' && c != '\uFEFF' && !AssetStore.Shared.Font.Has(c));
        Assert.Equal("", string.Concat(missing));
    }

    [Fact]
    public void Every_page_can_be_made_and_shown()
    {
        var world = World.New();
        UIManager.Instance.Init();
        var names = AssetStore.Shared.Names(".prefab").Where(n => n.StartsWith("Prefabs/UI/CMPanel/")).ToArray();
        Assert.True(names.Length >= 24);
        foreach (var name in names)
        {
            var page = AssetStore.Shared.Template(name)!.Copy(UIManager.Instance.pUIPageRoot);
            Assert.False(page.Active, name);
            page.SetActive(true);
            world.Tick();
            page.Destroy();
        }
        world.Tick();
        Ensure.NoErrors(world);
    }
}
