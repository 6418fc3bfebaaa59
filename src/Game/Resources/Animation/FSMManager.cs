namespace FiveLanes.Game;

/// <summary>Passes on what an animator does to the states that asked for it.</summary>
public sealed class FSMManager : MonoSingleton<FSMManager>
{
    readonly NotifyList<AnimationBase> mNotifyList = new();

    public void RegisterNotify(AnimationBase notify) => mNotifyList.AddListener(notify);
    public void UnRegisterNotify(AnimationBase notify) => mNotifyList.RemoveListener(notify);
    public void NotifyFSM(Animator animator) => mNotifyList.Notify(state => state.Execute(animator));

    /// <summary>The driver at the wheel goes on to another state.</summary>
    public void NormalState(string state) => HeroManager.Instance.pHeroPlayer?.pMSAnimBaseController.ChangeStateAnim(state);
}
