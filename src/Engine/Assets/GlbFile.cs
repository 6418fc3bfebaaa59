using System.Runtime.InteropServices;
using System.Text;
using System.Text.Json;

namespace FiveLanes.Engine;

/// <summary>A .glb file: a text that describes nodes, meshes and clips, and the numbers that it points to.</summary>
sealed class GlbFile
{
    const int TextStart = 20, ChunkHead = 8;

    readonly string file;
    readonly byte[] data;
    readonly int numbers;
    readonly JsonElement text;
    readonly JsonElement[] accessors, views;

    public GlbFile(string file)
    {
        this.file = file;
        data = File.ReadAllBytes(file);
        if (data.Length < TextStart || Encoding.ASCII.GetString(data, 0, 4) != "glTF") throw new InvalidDataException($"{file} is no .glb");
        var length = BitConverter.ToInt32(data, 12);
        numbers = TextStart + length + ChunkHead;
        text = JsonDocument.Parse(data.AsMemory(TextStart, length)).RootElement;
        accessors = List("accessors");
        views = List("bufferViews");
    }

    /// <summary>One of the lists on top; empty if the file has none.</summary>
    public JsonElement[] List(string name) => text.TryGetProperty(name, out var list) ? [.. list.EnumerateArray()] : [];

    /// <summary>What an accessor points to, packed without gaps.</summary>
    public ReadOnlySpan<T> Numbers<T>(JsonElement accessor) where T : unmanaged
    {
        var about = accessors[accessor.GetInt32()];
        var width = about.GetProperty("componentType").GetInt32() switch { 5121 => 1, 5123 => 2, 5126 => 4, var other => throw Unknown(other) }
            * about.GetProperty("type").GetString() switch { "SCALAR" => 1, "VEC3" => 3, "VEC4" => 4, "MAT4" => 16, var other => throw Unknown(other) };
        if (width != Marshal.SizeOf<T>()) throw new InvalidDataException($"{file} has {width} bytes for a {typeof(T).Name}");
        var view = views[about.GetProperty("bufferView").GetInt32()];
        if (view.TryGetProperty("byteStride", out var stride) && stride.GetInt32() != width) throw Unknown("byteStride");
        var start = numbers + Start(view) + Start(about);
        return MemoryMarshal.Cast<byte, T>(data.AsSpan(start, about.GetProperty("count").GetInt32() * width));
    }

    static int Start(JsonElement part) => part.TryGetProperty("byteOffset", out var offset) ? offset.GetInt32() : 0;

    InvalidDataException Unknown(object? what) => new($"{file}: {what} is not among the forms that our models use");
}
