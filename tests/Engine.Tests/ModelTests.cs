namespace FiveLanes.Engine.Tests;

public sealed class ModelTests
{
    static readonly AssetStore Store = AssetStore.Shared;

    [Fact]
    public void Models_face_forward_and_their_nodes_can_be_found()
    {
        var jeep = Store.Template("Models/jeep")!.Copy();
        Assert.Equal("Jeep", jeep.Name);
        Assert.True(jeep.Find("WheelFL")!.Position is { X: < -1, Y: > 0.5f, Z: > 1 });
        Assert.Equal([Look.Matte, Look.Gloss, Look.Glow], jeep.Find("Body")!.Get<MeshView>()!.Meshes.Select(m => m.Look));
        Assert.Equal(Look.Shadow, jeep.Find("Shadow")!.Get<MeshView>()!.Meshes.Single().Look);
    }

    [Fact]
    public void Colours_are_stored_as_the_screen_shows_them()
    {
        // The hare's white fur is light 0.9 and more: as bytes well above 0.9 * 255.
        var hare = Store.Template("Models/driver_hare")!.GetBelow<MeshView>(inactive: true)!;
        Assert.True(hare.Meshes[0].Vertices.Max(v => v.Color & 255) > 245);
        Assert.All(hare.Meshes[0].Vertices, v => Assert.Equal(255u, v.Color >> 24));
    }

    [Fact]
    public void Every_model_is_sound()
    {
        foreach (var name in Store.Names(".glb"))
            Check(name);
    }

    static void Check(string name)
    {
        var model = Store.Model(name)!;
        foreach (var view in model.Top.GetAllBelow<MeshView>(inactive: true))
        {
            foreach (var mesh in view.Meshes)
            {
                // Seen from outside the corners run against the clock: left-handed, so the product points inwards.
                var outwards = 0;
                for (var i = 0; i < mesh.Indices.Length; i += 3)
                {
                    Vertex a = mesh.Vertices[mesh.Indices[i]], b = mesh.Vertices[mesh.Indices[i + 1]], c = mesh.Vertices[mesh.Indices[i + 2]];
                    if (Vector3.Dot(Vector3.Cross(b.Place - a.Place, c.Place - a.Place), a.Normal + b.Normal + c.Normal) <= 0) outwards++;
                }
                Assert.True(outwards >= mesh.Indices.Length / 3 * 0.97 - 1, $"{name} {mesh.Name}: {outwards} of {mesh.Indices.Length / 3} triangles face outwards");
                Assert.All(mesh.Vertices, v => Assert.Equal(mesh.Skinned ? 255u : 0, Share(v.Weights)));
            }
            // At rest the bones leave the mesh as it is.
            for (var i = 0; i < view.Bones.Length; i++)
                Assert.True(Vector3.Distance(Vector3.One, Vector3.Transform(Vector3.One, view.Binds[i] * view.Bones[i].Matrix)) < 0.001f, $"{name} {view.Bones[i].Name}");
        }
        foreach (var clip in model.Clips.Values)
            Assert.True(clip.Next == "" || model.Clips.ContainsKey(clip.Next), $"{name} {clip.Name}");
    }

    static uint Share(uint weights) => (weights & 255) + (weights >> 8 & 255) + (weights >> 16 & 255) + (weights >> 24);
}
