namespace FiveLanes.Game;

/// <summary>
/// Which driver and which vehicle the menu has chosen. Their models stay hidden: the menu draws the driver through a camera of its
/// own, and the vehicle as a picture.
/// </summary>
public sealed class CJRoleManage : Component
{
    readonly List<UICharacter> m_lstModel = [];

    /// <summary>Place of the driver in the order of the menu.</summary>
    public int pModelId { get; private set; }

    public UICarManager pCarManager { get; private set; } = null!;

    public void Init()
    {
        foreach (var role in MainSceneDef.Instance.pRoleName)
        {
            // A driver without a model keeps its place in the order.
            var model = new UICharacter();
            if (model.Init(role.ToString())) model.pTransform!.SetParent(Object, keepPlace: false);
            model.Hide();
            m_lstModel.Add(model);
        }
        var cars = new SceneObject(nameof(UICarManager));
        pCarManager = cars.Add<UICarManager>();
        cars.SetActive(false);
        pCarManager.Create();
    }

    /// <summary>Chooses the driver before this one; before the first comes the last.</summary>
    /// <returns>The driver's id.</returns>
    public string MoveLeft() => Move(-1);
    public string MoveRight() => Move(1);

    string Move(int step)
    {
        ActiveModel((pModelId + step + m_lstModel.Count) % m_lstModel.Count);
        SwtichCar();
        return GetCurModelName();
    }

    /// <param name="_key">The driver's id; the first driver stands in for an unknown one.</param>
    public void ActiveModel(string _key) => ActiveModel(int.TryParse(_key, out var role) ? MainSceneDef.Instance.GetRoleIndex(role) : 0);

    public void ActiveModel(int _modelID)
    {
        pModelId = _modelID;
        ShowCurModel();
    }

    /// <summary>The drivers in the order of the menu.</summary>
    public IReadOnlyList<UICharacter> pModelList => m_lstModel;

    public void ShowCurModel()
    {
        HideAllModel();
        m_lstModel[pModelId].Show();
    }

    public void ShowAllModel()
    {
        foreach (var model in m_lstModel) model.Show();
    }

    public void HideAllModel()
    {
        foreach (var model in m_lstModel) model.Hide();
    }

    /// <summary>Chooses a driver without showing him, and returns his place in the order. An unknown id changes nothing.</summary>
    public int GetCurID(int characterId)
    {
        if (!MainSceneDef.Instance.pRoleName.Contains(characterId)) return 0;
        return pModelId = MainSceneDef.Instance.GetRoleIndex(characterId);
    }

    public void PlayTriggerAni(int roleName, string triggerName) =>
        m_lstModel[MainSceneDef.Instance.GetRoleIndex(roleName)].pAnimator?.SetTrigger(triggerName);

    /// <summary>The chosen driver's id.</summary>
    public string GetCurModelName() => MainSceneDef.Instance.pRoleName[pModelId].ToString();

    /// <summary>The chosen driver's id; the first driver stands in for a place that has none.</summary>
    public string GetCurrentId() => pModelId >= 0 && pModelId < m_lstModel.Count ? GetCurModelName() : MainSceneDef.Instance.pRoleName[0].ToString();

    /// <summary>Shows the vehicle that the driver has.</summary>
    public void SwtichCar() => pCarManager.ActiveCar(RCPlayerData.Instance.CarOf(MainSceneDef.Instance.pRoleName[pModelId]));

    /// <summary>Gives the vehicles back to their pool and ends with its whole object.</summary>
    public new void Destroy()
    {
        pCarManager.Release();
        Object.Destroy();
    }
}
