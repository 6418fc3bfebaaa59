namespace FiveLanes.Game;

/// <summary>An item and how many of it: a price or a reward. Tables write 20004*200 or 20004:200.</summary>
public readonly record struct Amount(int Id, int Count)
{
    public static Amount Parse(string text)
    {
        var parts = text.Split('*', ':');
        return new(int.Parse(parts[0]), int.Parse(parts[1]));
    }
}
