namespace FiveLanes.Game;

public enum ECamLogicType { None, Static, Normal, DivingBoard, SuperRun, Fly, Openning, CarGame, Scratch, Roulette }

/// <summary>A camera and the logic that moves it.</summary>
public class CameraObject : ObjectBase
{
    /// <summary>Made when first asked for, then kept.</summary>
    readonly Dictionary<ECamLogicType, CameraLogic> mLogicList = [];

    public Camera? pCamera { get; protected set; }
    public CameraLogic? pCameraLogic { get; private set; }

    public Vector3 GetCameraPosition() => pCamera?.Object.Position ?? Vector3.Zero;

    CameraLogic? GetCameraLogic(ECamLogicType logicType)
    {
        if (mLogicList.TryGetValue(logicType, out var known)) return known;
        CameraLogic? logic = logicType switch
        {
            ECamLogicType.Static => new CL_Static(),
            ECamLogicType.Normal => new CL_Normal(),
            ECamLogicType.DivingBoard => new CL_DivingBoard(),
            ECamLogicType.SuperRun => new CL_SuperRun(),
            ECamLogicType.Fly => new CL_Fly(),
            ECamLogicType.Openning => new CL_Openning(),
            ECamLogicType.CarGame => new CL_CarGame(),
            ECamLogicType.Scratch => new CL_ScratchLogic(),
            ECamLogicType.Roulette => new CL_RouletteLogic(),
            _ => null,
        };
        if (logic == null) return null;
        logic.AttachCamera(this);
        logic.Init();
        return mLogicList[logicType] = logic;
    }

    public void ResetLogic(ECamLogicType logicType)
    {
        if (GetCameraLogic(logicType) is { } logic) Switch(logic);
    }

    /// <summary>Takes over from the present logic, unless that one has a larger weight.</summary>
    public void AttachCameraLogic(ECamLogicType logicType)
    {
        if (GetCameraLogic(logicType) is { } logic && !(logic.pWeight < pCameraLogic?.pWeight)) Switch(logic);
    }

    void Switch(CameraLogic logic)
    {
        if (logic == pCameraLogic) return;
        pCameraLogic?.Deactive();
        pCameraLogic = logic;
        logic.Active();
    }

    /// <summary>Begins the present logic again and lets it place the camera at once.</summary>
    public void ReActiveCurrentLogic()
    {
        pCameraLogic?.Deactive();
        pCameraLogic?.Active();
        pCameraLogic?.Update(float.MaxValue);
    }

    /// <summary>A camera without a logic shows nothing.</summary>
    public void DetachCameraLogic()
    {
        pCameraLogic?.Deactive();
        pCameraLogic = null;
        if (pCamera.Alive()) pCamera.Enabled = false;
    }

    protected override void OnUpdate(float deltaTime) => pCameraLogic?.Update(deltaTime);
    protected override void OnLateUpdate(float deltaTime) => pCameraLogic?.LateUpdate(deltaTime);

    protected override void OnDestroy()
    {
        DetachCameraLogic();
        if (pCamera.Alive()) pCamera.Object.Destroy();
    }
}
