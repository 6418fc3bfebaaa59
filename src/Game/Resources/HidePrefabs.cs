namespace FiveLanes.Game;

/// <summary>Ends a short-lived object some time after it was switched on.</summary>
public class HidePrefabs : Component, IEndsEffect
{
    float m_fCurHideTime;

    /// <summary>Seconds.</summary>
    public float hideTime = 1;

    /// <summary>Also takes it off its parent.</summary>
    public bool isOutParent;

    protected override void OnEnabled() => m_fCurHideTime = 0;

    protected override void Update()
    {
        m_fCurHideTime += TimeManager.deltaTime;
        if (m_fCurHideTime < hideTime) return;
        m_fCurHideTime = 0;
        End();
    }

    protected virtual void End()
    {
        Object.SetActive(false);
        if (isOutParent) Object.SetParent(null);
    }
}

/// <summary>Hands its object back to the effect pool, and so off its parent.</summary>
public sealed class HideEffectWithSpawn : HidePrefabs
{
    protected override void End() => GameSpawnManager.Instance.DespawnEffect(Object);
}
