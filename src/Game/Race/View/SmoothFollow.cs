namespace FiveLanes.Game;

public enum ESmoothFollow
{
    None,
    /// <summary>Eases to the far distance.</summary>
    PullFar,
    /// <summary>Eases back to the usual one.</summary>
    ResetPullFar,
}

/// <summary>Keeps the camera rig behind the player.</summary>
public sealed class SmoothFollow : Component
{
    public SceneObject? target;

    public void ChangemStatue(ESmoothFollow _statue) { }
    public void SetPullFarValue(float _value) { }

    // Eased, at a rate
    public void ChangeDis(float _dis, float _speed) { }
    public void ResetChangeDis(float _speed) { }
    public void ChangeHeight(float _height, float _speed) { }
    public void ResetChangeHeight(float _speed) { }
}
