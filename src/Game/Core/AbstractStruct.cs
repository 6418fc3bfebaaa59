namespace FiveLanes.Game;

/// <summary>A small record that one page hands to another.</summary>
public abstract class AbstractStruct;

/// <summary>What the reward pop-up shows, and whom it tells when it has closed.</summary>
public sealed class GetPropContextInfo(
    IReadOnlyDictionary<int, int> dictionary, string path, string imgName, IOnGetRewardFinish? listener, Action<bool>? action) : AbstractStruct
{
    /// <summary>Item id to count, in the order of display.</summary>
    public IReadOnlyDictionary<int, int> dictionary { get; } = dictionary;
    public string Path { get; } = path;
    public string ImgName { get; } = imgName;
    public IOnGetRewardFinish? mListener { get; } = listener;
    public Action<bool>? action { get; } = action;
}

public interface IOnGetRewardFinish
{
    void onFinish();
}
