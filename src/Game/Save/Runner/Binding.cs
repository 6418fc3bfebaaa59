namespace FiveLanes.Game;

public abstract class BindingDataBase
{
    /// <summary>Kinds of data that pages can listen to; the names are the message keys.</summary>
    public enum ClassType
    {
        BagData, ResurrectionType, PlayeData, PassData, PetDataHandle, RoleDataHandle, VehicleDataHandle, PlayerProperty, Gift,
        HPData, GuideCheck, EndlessTaskUpdate, BossComeUp,
    }

    protected static void UpdateProperty(ClassType vType, object vParam) => MessageCenter.Instance.Run(vType.ToString(), vParam);
}

/// <summary>Where the runner game's pages listen to changes of its data.</summary>
public sealed class BindingWatcher : SingletonNoMono<BindingWatcher>
{
    public void Watch(BindingDataBase.ClassType vClassType, CyMessageDelegate<object> vCallBackFun) =>
        MessageCenter.Instance.AddListener(vClassType.ToString(), vCallBackFun);

    public void UnWatch(BindingDataBase.ClassType vClassType, CyMessageDelegate<object> vCallBackFun) =>
        MessageCenter.Instance.RemoveListener(vClassType.ToString(), vCallBackFun);
}
