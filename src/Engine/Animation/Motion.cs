namespace FiveLanes.Engine;

/// <summary>Keyed places, turns and sizes of named nodes over some seconds.</summary>
public sealed class Motion(string name, float length)
{
    public string Name { get; } = name;
    public float Length { get; } = length;
}
