using static FiveLanes.Game.ScreenEffectManager.EFFECT_TABLE_CFG;

namespace FiveLanes.Game;

// Effects that differ by their values, see ScreenEffectManager.GetEffect.

public sealed class SE_Smoke : ScreenEffect;
public sealed class SE_Win : ScreenEffect;
public sealed class SE_Injury : ScreenEffect;

/// <summary>Into the battle space.</summary>
public sealed class SE_G2B : ScreenEffect;

/// <summary>Out of the battle space.</summary>
public sealed class SE_B2G : ScreenEffect;

public sealed class SE_Skill : ScreenEffect;

/// <summary>A stage opens.</summary>
public sealed class SE_GameOpenning : ScreenEffect;

public sealed class SE_Dash : ScreenEffect;

/// <summary>Lines of nitro.</summary>
public sealed class SE_ScreenSpeedLine : ScreenEffect;

public sealed class SE_GameStart : ScreenEffect;

/// <summary>The car slips.</summary>
public sealed class SE_Gungo : ScreenEffect;

/// <summary>An animated obstacle was hit.</summary>
public sealed class SE_Animal : ScreenEffect;

/// <summary>Nitro begins.</summary>
public sealed class SE_N2OScreen : ScreenEffect;

/// <summary>Pieces that are missing to a shield.</summary>
public sealed class SE_TwoMore : ScreenEffect;
public sealed class SE_OneMore : ScreenEffect;

/// <summary>Flies before a camera that the caller names, among the things of the road.</summary>
public sealed class SE_N2O : ScreenEffect
{
    public override void SetRuntimeData(ParamTable pt)
    {
        if (pt.GetObject<SceneObject>(EFFECT_ATTACH_NODE) is { } eye) SetParent(eye);
    }
}

/// <summary>Shown on the side of a near miss.</summary>
public sealed class SE_ThrillingPass : ScreenEffect
{
    const float Height = 0.5f;

    public override void SetRuntimeData(ParamTable pt) => mEffectObject?.LocalPosition = mEffectObject.LocalPosition with { X = pt.GetFloat("TPS"), Y = Height };
}
