namespace FiveLanes.Game;

/// <summary>So much of an item, as a price or a reward. Tables write 20004*200 or 20004:200.</summary>
public readonly record struct Amount(int Id, int Count)
{
    public static Amount Parse(string text)
    {
        var parts = text.Split('*', ':');
        return new(int.Parse(parts[0]), int.Parse(parts[1]));
    }
}
