namespace FiveLanes.Engine;

/// <summary>A sound file. Engine knows its length, Desktop its samples.</summary>
public sealed class Sound(string name, string file, float length)
{
    public string Name { get; } = name;
    public string File { get; } = file;

    /// <summary>Seconds.</summary>
    public float Length { get; } = length;

    public static Sound FromFile(string file) => new(Path.GetFileNameWithoutExtension(file), file, 1);
}
