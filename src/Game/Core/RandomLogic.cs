namespace FiveLanes.Game;

/// <summary>Draws numbers by the clock: all calls within the same minute get the same ones.</summary>
public sealed class RandomLogic
{
    /// <summary>This many different numbers from start to end - 1.</summary>
    public List<int> RandomArray(int start, int end, int count)
    {
        var now = World.Current.Date();
        var pool = Enumerable.Range(start, end - start).ToArray();
        new Random(now.DayOfYear + now.Minute).Shuffle(pool);
        return [.. pool[..Math.Max(0, count)]];
    }

    public bool RandomArrayContain(List<int>? randomArray, int num) => randomArray?.Contains(num) == true;

    /// <summary>Whether anything was dealt.</summary>
    public bool RandomArrayEffect(List<int>? randomArray)
    {
        if (randomArray is { Count: > 0 }) return true;
        Logger.Warning("TaskLogic RandomArray Data Null");
        return false;
    }
}
