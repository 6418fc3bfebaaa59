namespace FiveLanes.Desktop.Tests;

/// <summary>A piece of road with everything that moves.</summary>
public sealed class Yard : Scene
{
    public override void Build()
    {
        var eye = new SceneObject("eye").Add<Camera>();
        eye.Object.Position = new(0, 5.2f, -9);
        eye.Object.Euler = new(14, 0, 0);
        Put("sky_forest", Vector3.Zero);
        for (var i = 0; i < 4; i++) Put("road_forest", new(0, 0, i * 200 - 20));
        Put("motorcycle", new(0, 0, 0));
        Put("driver_hare", new(-4.8f, 0, 0));
        Put("driver_panda", new(4.8f, 0, 2));
        for (var i = 0; i < 30; i++) Put("coin", new(4.8f, 1, 12 + i * 3));
        var dice = new Random(7);
        string[] plants = ["tree_round", "tree_tall", "tree_pine", "tree_autumn", "mushroom", "bush", "flowers", "rock", "house"];
        for (var i = 0; i < 300; i++)
            Put(plants[dice.Next(plants.Length)], new((16 + dice.Next(60)) * (dice.Next(2) * 2 - 1), 0, dice.Next(300)));
        var plain = new SceneObject("plain");
        plain.Position = new(0, -0.6f, 200);
    }

    static SceneObject Put(string model, Vector3 place)
    {
        var copy = World.Current.Assets.Template("Models/" + model)!.Copy();
        copy.LocalPosition = place;
        return copy;
    }
}
