using System.Numerics;
using System.Text.Json;

namespace FiveLanes.Engine;

/// <summary>
/// Makes a template and clips of a .glb file. The files are right-handed and face -z; here everything is turned over once: z
/// to -z. The order of the corners stays. Coarser forms of "jeep.glb" lie beside it as "jeep_mid.glb" and so on, with the same
/// nodes and bones.
/// </summary>
sealed class ModelReader
{
    const float ToScreen = 1 / 2.2f;

    /// <summary>How the names of coarser forms end, and the units from the eye where they begin.</summary>
    static readonly (string Ending, float From)[] Coarser = [("_mid", 8), ("_far", 30), ("_speck", 120)];

    readonly GlbFile file;
    readonly JsonElement[] nodes, meshes;
    readonly string[] names;
    readonly Look[] looks;

    ModelReader(string path)
    {
        file = new(path);
        nodes = file.List("nodes");
        meshes = file.List("meshes");
        names = [.. nodes.Select(node => node.GetProperty("name").GetString()!)];
        looks = [.. file.List("materials").Select(material => Enum.Parse<Look>(material.GetProperty("name").GetString()!, ignoreCase: true))];
    }

    /// <param name="other">Gives the model of a name, if there is one.</param>
    public static Model Read(string path, string name, Func<string, Model?> other)
    {
        // Templates may also ask for "tree_far" itself: from afar that, too, is coarser.
        var own = Array.FindIndex(Coarser, form => name.EndsWith(form.Ending, StringComparison.Ordinal));
        if (own >= 0) name = name[..^Coarser[own].Ending.Length];
        var forms = from form in Coarser[(own + 1)..]
                    from view in other(name + form.Ending)?.Top.GetAllBelow<MeshView>(inactive: true) ?? []
                    select (view.Object.Name, Form: new CoarseForm(form.From, view.Meshes));
        return new ModelReader(path).Read(forms.ToLookup(view => view.Name, view => view.Form));
    }

    Model Read(ILookup<string, CoarseForm> coarse)
    {
        var made = nodes.Select((node, i) => Object(names[i], node)).ToArray();
        for (var i = 0; i < nodes.Length; i++)
        {
            if (nodes[i].TryGetProperty("children", out var children))
                foreach (var child in children.EnumerateArray()) made[child.GetInt32()].SetParent(made[i], keepPlace: false);
            if (nodes[i].TryGetProperty("mesh", out _)) made[i].Attach(View(i, made, coarse));
        }
        var top = file.List("scenes")[0].GetProperty("nodes")[0].GetInt32();
        return new(made[top], file.List("animations").Select(Clip).ToDictionary(clip => clip.Name));
    }

    static SceneObject Object(string name, JsonElement node)
    {
        var thing = new SceneObject(name, World.Home, template: true);
        if (node.TryGetProperty("translation", out var at)) thing.LocalPosition = TurnOver(new Vector3(Floats(at)));
        if (node.TryGetProperty("rotation", out var turn)) thing.LocalRotation = TurnOver(new Vector4(Floats(turn)).AsQuaternion());
        if (node.TryGetProperty("scale", out var scale)) thing.LocalScale = new(Floats(scale));
        return thing;
    }

    MeshView View(int node, SceneObject[] made, ILookup<string, CoarseForm> coarse)
    {
        var view = new MeshView { Meshes = Meshes(node), CoarseForms = [.. coarse[names[node]]] };
        if (nodes[node].TryGetProperty("skin", out var number))
        {
            var skin = file.List("skins")[number.GetInt32()];
            view.Bones = [.. skin.GetProperty("joints").EnumerateArray().Select(joint => made[joint.GetInt32()])];
            view.Binds = Array.ConvertAll(file.Numbers<Matrix4x4>(skin.GetProperty("inverseBindMatrices")).ToArray(), TurnOver);
        }
        return view;
    }

    Mesh[] Meshes(int node) =>
        [.. meshes[nodes[node].GetProperty("mesh").GetInt32()].GetProperty("primitives").EnumerateArray().Select(part => Mesh(names[node], part))];

    Mesh Mesh(string name, JsonElement part)
    {
        var rows = part.GetProperty("attributes");
        var places = file.Numbers<Vector3>(rows.GetProperty("POSITION"));
        var normals = file.Numbers<Vector3>(rows.GetProperty("NORMAL"));
        var colors = file.Numbers<Vector4>(rows.GetProperty("COLOR_0"));
        var skinned = rows.TryGetProperty("JOINTS_0", out var joints);
        var bones = skinned ? file.Numbers<uint>(joints) : default;
        var weights = skinned ? file.Numbers<Vector4>(rows.GetProperty("WEIGHTS_0")) : default;
        var corners = new Vertex[places.Length];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = new(TurnOver(places[i]), TurnOver(normals[i]), Screen(colors[i]), skinned ? bones[i] : 0, skinned ? Share(weights[i]) : 0);
        return new(name, looks[part.GetProperty("material").GetInt32()], corners, file.Numbers<ushort>(part.GetProperty("indices")).ToArray(), skinned);
    }

    Motion Clip(JsonElement clip)
    {
        var samplers = clip.GetProperty("samplers").EnumerateArray().ToArray();
        var places = new Dictionary<int, Vector3[]>();
        var turns = new Dictionary<int, Quaternion[]>();
        var length = 0f;
        foreach (var channel in clip.GetProperty("channels").EnumerateArray())
        {
            var sampler = samplers[channel.GetProperty("sampler").GetInt32()];
            var target = channel.GetProperty("target");
            var node = target.GetProperty("node").GetInt32();
            var keys = sampler.GetProperty("output");
            var times = file.Numbers<float>(sampler.GetProperty("input"));
            if (MathF.Abs(times[^1] * Track.Rate - (times.Length - 1)) > 0.01f)
                throw new InvalidDataException($"clip {clip.GetProperty("name")} isn't keyed {Track.Rate} times a second");
            length = MathF.Max(length, times[^1]);
            if (target.GetProperty("path").GetString() == "rotation") turns[node] = Array.ConvertAll(file.Numbers<Quaternion>(keys).ToArray(), TurnOver);
            else places[node] = Array.ConvertAll(file.Numbers<Vector3>(keys).ToArray(), TurnOver);
        }
        var tracks = places.Keys.Union(turns.Keys).Select(node => new Track(names[node], places.GetValueOrDefault(node, []), turns.GetValueOrDefault(node, [])));
        var extras = clip.TryGetProperty("extras", out var found) ? found.Deserialize<Dictionary<string, string>>()! : [];
        return new(clip.GetProperty("name").GetString()!, length, [.. tracks], extras.GetValueOrDefault("then", ""), extras.GetValueOrDefault("trigger", ""));
    }

    static float[] Floats(JsonElement list) => [.. list.EnumerateArray().Select(value => value.GetSingle())];

    static Vector3 TurnOver(Vector3 place) => place with { Z = -place.Z };

    static Quaternion TurnOver(Quaternion turn) => new(-turn.X, -turn.Y, turn.Z, turn.W);

    static Matrix4x4 TurnOver(Matrix4x4 m)
    {
        (m.M13, m.M23, m.M43, m.M31, m.M32, m.M34) = (-m.M13, -m.M23, -m.M43, -m.M31, -m.M32, -m.M34);
        return m;
    }

    /// <summary>Files hold light, vertices what the screen shows.</summary>
    static uint Screen(Vector4 light) =>
        new Color(MathF.Pow(light.X, ToScreen), MathF.Pow(light.Y, ToScreen), MathF.Pow(light.Z, ToScreen), light.W).Bytes;

    /// <summary>Four shares as bytes with the sum 255: the first takes what rounding leaves.</summary>
    static uint Share(Vector4 weights)
    {
        uint y = Byte(weights.Y), z = Byte(weights.Z), w = Byte(weights.W);
        return 255 - y - z - w | y << 8 | z << 16 | w << 24;
        static uint Byte(float weight) => (uint)MathF.Round(weight * 255);
    }
}
