namespace FiveLanes.Game;

/// <summary>A small record that one page hands to another.</summary>
public abstract record AbstractStruct;

/// <summary>What the reward pop-up shows, and what it calls when it has closed.</summary>
/// <param name="dictionary">Item id to count, in the order of display.</param>
public sealed record GetPropContextInfo(
    IReadOnlyDictionary<int, int> dictionary, string Path, string ImgName, IOnGetRewardFinish? mListener, Action<bool>? action) : AbstractStruct;

public interface IOnGetRewardFinish
{
    void onFinish();
}
