using System.Diagnostics.CodeAnalysis;

namespace FiveLanes.Game;

/// <summary>Plays a group of tweens on its target when something happens, and tells when the last one has ended.</summary>
public sealed partial class PlayTween : Component
{
    public enum EnableCondition { DoNothing, EnableThenPlay }
    public enum DisableCondition { DisableAfterReverse = -1, DoNotDisable, DisableAfterForward }

    /// <summary>The own object, unless another one is named.</summary>
    [Template, AllowNull] public SceneObject pTweenTarget { get => field ?? Object; set; }
    public string pTweenName = "";

    /// <summary>Only tweens of this group are played.</summary>
    public int pTweenGroup;
    public Trigger pTrigger;
    public Direction pPlayDirection = Direction.Forward;

    /// <summary>Rewinds each tween first.</summary>
    public bool pResetOnPlay;

    /// <summary>Rewinds tweens that have ended.</summary>
    public bool pResetIfDisabled;

    /// <summary>What happens when the target is switched off.</summary>
    public EnableCondition pIfDisabledOnPlay;

    /// <summary>Switches the target off at the end.</summary>
    public DisableCondition pDisableWhenFinished;
    public bool pIncludeChildren;

    UITweenerBase[]? mTweens;

    /// <summary>Started tweens that have not ended.</summary>
    int mActive;
    bool mIsStarting, mTellsNextTick;

    public event Action<PlayTween>? onFinish;

    public void InvokeFinish() => onFinish?.Invoke(this);
    public bool IsPlaying() => mActive > 0;

    public void Play(bool forward)
    {
        mActive = 0;
        mTellsNextTick = false;
        var target = pTweenTarget;
        if (target.Alive() && !target.Active)
        {
            if (pIfDisabledOnPlay != EnableCondition.EnableThenPlay) return;
            Tools.SetActive(target, true);
        }
        mTweens = pIncludeChildren
            ? UITweenerBase.GetTweensInChildren<UITweenerBase>(target, pTweenGroup)
            : UITweenerBase.GetTweens<UITweenerBase>(target, pTweenGroup);
        if (mTweens.Length > 0) Start(target, forward);
        else if (pDisableWhenFinished != DisableCondition.DoNotDisable) Tools.SetActive(target, false);
        // With nothing to play, or when everything ended at once, listeners are called in the next tick, not inside this call.
        if (mActive == 0) mTellsNextTick = true;
    }

    void Start(SceneObject target, bool forward)
    {
        if (!target.ActiveInTree) Tools.SetActive(target, true);
        mIsStarting = true;
        foreach (var tween in mTweens!)
        {
            mActive++;
            var way = forward ^ pPlayDirection == Direction.Reverse;
            if (pPlayDirection is Direction.Forward or Direction.Reverse && (pResetOnPlay || (pResetIfDisabled && !tween.Enabled))) tween.ResetToBeginning(way);
            tween.AddOnFinished(OnTweenFinished);
            if (pPlayDirection == Direction.Toggle) tween.Toggle();
            else if (pPlayDirection == Direction.Stop) Stop();
            else tween.Play(way);
        }
        mIsStarting = false;
    }

    /// <summary>Looks up the group on the target and everything below, without playing it.</summary>
    public void InitTween() => mTweens = UITweenerBase.GetTweensInChildren<UITweenerBase>(pTweenTarget, pTweenGroup);

    /// <summary>Halts the tweens where they are and tells nobody.</summary>
    public void Stop()
    {
        if (mActive < 1) return;
        foreach (var tween in mTweens!)
        {
            if (!tween.Alive()) continue;
            tween.Enabled = false;
            tween.RemoveOnFinished(OnTweenFinished);
        }
        mActive = 0;
        mTellsNextTick = false;
    }

    public void ResetToBeginning(bool forward)
    {
        foreach (var tween in mTweens ?? [])
            if (tween.Alive()) tween.ResetToBeginning(forward);
        mTellsNextTick = false;
        mIsOver = mIsPressed = forward;
    }

    void OnTweenFinished(UITweenerBase tween)
    {
        tween.RemoveOnFinished(OnTweenFinished);
        if (--mActive == 0 && !mIsStarting) InvokeFinish();
        if (mActive < 0) Logger.Error($"mActive is navite:{mActive}");
    }

    protected override void Update()
    {
        if (pDisableWhenFinished != DisableCondition.DoNotDisable && mTweens != null) DisableTarget();
        if (!mTellsNextTick) return;
        mTellsNextTick = false;
        InvokeFinish();
    }

    void DisableTarget()
    {
        if (Array.Exists(mTweens!, static tween => tween.Alive() && tween.Enabled)) return;
        if (Array.TrueForAll(mTweens!, tween => (int)tween.direction == (int)pDisableWhenFinished)) Tools.SetActive(pTweenTarget, false);
        mTweens = null;
    }

    public static PlayTween? GetPlayTween(SceneObject? node, int tweenID) => node?.GetAll<PlayTween>().FirstOrDefault(player => player.pTweenGroup == tweenID);

    public static PlayTween? GetPlayTween(SceneObject? node, string tweenName) =>
        node?.GetAll<PlayTween>().FirstOrDefault(player => player.pTweenName == tweenName);
}
