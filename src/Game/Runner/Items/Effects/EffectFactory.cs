namespace FiveLanes.Game;

public interface IEffectNotify
{
    /// <param name="effectId">What <see cref="EffectFactory.PlayEffect"/> has returned.</param>
    void OnEffectFinish(uint effectId);
}

/// <summary>Runs effects that tables describe, and tells when one is over.</summary>
public sealed class EffectFactory : SystemBase
{
    readonly List<EffectBase> mRuntimeEffectList = [];
    readonly NotifyList<IEffectNotify> mNotifyList = new();
    uint mInstanceId;

    public static EffectFactory Instance => World.Current.Single<EffectFactory>();

    public void RegisterNotify(IEffectNotify notify) => mNotifyList.AddListener(notify);
    public void UnregisterNotify(IEffectNotify notify) => mNotifyList.RemoveListener(notify);

    /// <param name="data">See <see cref="EffectBase.EFFECT_NAME_DEFINE"/>.</param>
    /// <returns>By this number it can be stopped.</returns>
    public uint PlayEffect(uint effectId, ParamTable data)
    {
        var effect = new EffectBase(effectId, ++mInstanceId, data);
        mRuntimeEffectList.Add(effect);
        effect.Init();
        effect.SetRTData(data);
        effect.Play();
        SystemManager.Instance.AddSystemBase(this);
        return mInstanceId;
    }

    public bool IsPlayingEffect(uint instanceId) => Find(instanceId)?.pIsPlaying ?? false;
    public void StopEffect(uint instanceId) => Find(instanceId)?.Stop();

    EffectBase? Find(uint instanceId) => mRuntimeEffectList.Find(effect => effect.pInstanceId == instanceId);

    protected override void OnSystemUpdate(float deltaTime)
    {
        // Who hears of an end may start another effect.
        for (var i = 0; i < mRuntimeEffectList.Count;)
            if (mRuntimeEffectList[i].pIsPlaying) mRuntimeEffectList[i++].Update(deltaTime);
            else Finish(mRuntimeEffectList[i]);
    }

    void Finish(EffectBase effect)
    {
        mRuntimeEffectList.Remove(effect);
        effect.Destroy();
        mNotifyList.Notify(listener => listener.OnEffectFinish(effect.pInstanceId));
    }

    protected override void OnSystemDestroy()
    {
        OnSystemLevelGoingUnload();
        mNotifyList.Clear();
    }

    protected override void OnSystemLevelGoingUnload()
    {
        foreach (var effect in mRuntimeEffectList) effect.Destroy();
        mRuntimeEffectList.Clear();
    }
}
