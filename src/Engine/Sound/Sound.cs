using System.Buffers.Binary;

namespace FiveLanes.Engine;

/// <summary>A sound file. Engine knows its length, Desktop its samples.</summary>
public sealed class Sound(string name, string file, float length)
{
    public string Name { get; } = name;
    public string File { get; } = file;

    /// <summary>Seconds.</summary>
    public float Length { get; } = length;

    /// <summary>Ogg Vorbis: the first page tells the samples a second, the last one how many there are.</summary>
    public static Sound FromFile(string file)
    {
        const int rateAt = 40, countAt = 6, longestPage = 65307;
        using var stream = System.IO.File.OpenRead(file);
        Span<byte> head = stackalloc byte[rateAt + 4];
        stream.ReadExactly(head);
        if (!head.StartsWith("OggS"u8) || !head[28..].StartsWith("\u0001vorbis"u8)) throw new InvalidDataException($"{file} is no Ogg Vorbis");
        var rate = BinaryPrimitives.ReadInt32LittleEndian(head[rateAt..]);
        stream.Position = Math.Max(0, stream.Length - longestPage);
        var end = new byte[stream.Length - stream.Position];
        stream.ReadExactly(end);
        var count = BinaryPrimitives.ReadInt64LittleEndian(end.AsSpan(end.AsSpan().LastIndexOf("OggS"u8) + countAt));
        return new(Path.GetFileNameWithoutExtension(file), file, (float)((double)count / rate));
    }
}
