namespace FiveLanes.Game;

public enum EGameBeginStatus { None, Show, Count3, Count2, Count1, Start, Destory }

/// <summary>The start of a race: the camera's flight, 3, 2, 1. It goes with the last step.</summary>
public sealed class SEHGameBeginManage : Component
{
    /// <summary>Null when no race is about to start.</summary>
    public static SEHGameBeginManage? Instance => World.Current.Find<SEHGameBeginManage>() is { } start && start.Alive() ? start : null;

    protected override void OnCreated() => World.Current.SetSingle(this);

    public void SetStatus(EGameBeginStatus _status) { }

    /// <summary>Begins with the 3, without the flight.</summary>
    public void EndlessCount()
    {
        SetStatus(EGameBeginStatus.Show);
        SetStatus(EGameBeginStatus.Count3);
    }
}
