namespace FiveLanes.Game;

/// <summary>Tells states that asked for it what their animator does.</summary>
public sealed class FSMManager : MonoSingleton<FSMManager>
{
    readonly NotifyList<AnimationBase> mNotifyList = new();

    public void RegisterNotify(AnimationBase notify) => mNotifyList.AddListener(notify);
    public void UnRegisterNotify(AnimationBase notify) => mNotifyList.RemoveListener(notify);

    /// <summary>Removals wait from here to <see cref="EndNotify"/>.</summary>
    public void BeginNotify() => mNotifyList.BeginNotify();
    public void EndNotify() => mNotifyList.EndNotify();

    public void NotifyFSM(Animator animator) => mNotifyList.Notify(animator, static (state, animator) => state.Execute(animator));

    /// <summary>The driver at the wheel goes on to another state.</summary>
    public void NormalState(string state) => HeroManager.Instance.pHeroPlayer?.pMSAnimBaseController.ChangeStateAnim(state);
}
