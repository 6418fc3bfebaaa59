namespace FiveLanes.Game;

/// <summary>Effects over the runner's whole screen, seen by a camera of their own. Each effect exists only once at a time.</summary>
public sealed class ScreenEffectManager : SystemBase
{
    const string SCREEN_EFFECT_CAMERA_PATH = "Prefabs/Camera/ScreenEffectCamera/ScreenEffectCamera";

    readonly List<ScreenEffect> mChildEffect = [];

    /// <summary>Between <see cref="CreateScreenEffectRoot"/> and <see cref="ReleaseScreenEffect"/>.</summary>
    SceneObject? mScreenEffectRoot;

    public static ScreenEffectManager Instance => World.Current.Single<ScreenEffectManager>();

    static ScreenEffect? Make(uint id) => id switch
    {
        10001 => new(id, "40020", 10), // smoke
        10002 => new(id, "10015", 3.2f), // won
        10003 => new(id, "10022", 0.5f), // hurt
        10004 or 10005 => new(id, "40067", 1.5f, 9.9f), // into the battle space and out of it
        10006 => new(id, "40052_pingmu", 2.5f, 9.8f) { Unscaled = true }, // skill
        10007 => new(id, "UI_10001", 1.38f, 9.9f), // a stage opens
        10008 => new(id, "10026", 6), // dash
        10009 => new SE_N2O(id, "10026", 10),
        10010 => new SE_SpeedLine(id, "UI_10002"),
        10011 => new(id, "UI_10006", 0, 1), // lines of nitro
        10012 => new(id, "UI_10009", 0) { Sound = AudioNameDef.ReadyGo, SoundDelay = 1 },
        10013 => new(id, "UI_10011", 2), // the car slips
        10014 => new(id, "10017", 1.8f), // an animated obstacle was hit
        10015 => new(id, "UI_10015", 1.2f), // nitro begins
        10016 => new(id, "UI_10016", 1), // two more pieces to a shield
        10017 => new(id, "UI_10017", 1), // one more
        10018 => new SE_ThrillingPass(id, "UI_10018", 1),
        _ => null,
    };

    public void CreateScreenEffectRoot()
    {
        ReleaseScreenEffect();
        mScreenEffectRoot = World.Current.Assets.Template(SCREEN_EFFECT_CAMERA_PATH)?.Copy();
        if (mScreenEffectRoot == null) Logger.Error("Missing prefab at " + SCREEN_EFFECT_CAMERA_PATH);
    }

    public void ReleaseScreenEffect()
    {
        foreach (var effect in mChildEffect) effect.Release();
        mChildEffect.Clear();
        if (mScreenEffectRoot.Alive()) mScreenEffectRoot.Destroy();
        mScreenEffectRoot = null;
    }

    /// <returns>Null outside a run.</returns>
    public ScreenEffect? CreateScreenEffect(uint effectId)
    {
        if (!mScreenEffectRoot.Alive() || Make(effectId) is not { } effect) return null;
        RemoveScreenEffect(effectId);
        effect.CreateEffect(mScreenEffectRoot);
        mChildEffect.Add(effect);
        return effect;
    }

    public void RemoveScreenEffect(uint effectId) => mChildEffect.RemoveAll(effect =>
    {
        if (effect.pEffectId != effectId) return false;
        effect.Release();
        return true;
    });

    protected override void OnSystemUpdate(float deltaTime)
    {
        // A copy: the end of one effect may start another.
        foreach (var effect in mChildEffect.ToArray())
            if (!effect.Update(deltaTime) && mChildEffect.Remove(effect)) effect.Release();
    }
}
