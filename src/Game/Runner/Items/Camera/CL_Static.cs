namespace FiveLanes.Game;

/// <summary>Stands still and looks to the left, a little down.</summary>
/// <param name="width">Share of the screen's width that it fills, from the left.</param>
public abstract class CL_FixedView(ECamLogicType logicType, Vector3 place, float view, float width = 1) : CameraLogic(logicType, 5)
{
    const float UsualView = 60;

    static readonly Vector3 Look = new(8.7f, -90, 0);

    protected override void OnActive()
    {
        base.OnActive();
        if (Camera is not { } camera) return;
        camera.Enabled = true;
        (camera.Object.LocalPosition, camera.Object.LocalEuler) = (place, Look);
        (camera.FieldOfView, camera.Width) = (view, width);
    }

    protected override void OnDeactive()
    {
        if (Camera is { } camera) (camera.FieldOfView, camera.Width) = (UsualView, 1);
    }
}

public sealed class CL_Static() : CL_FixedView(ECamLogicType.Static, new(23, 3.74f, 1.5f), 28);

/// <summary>Before the stage of the roulette.</summary>
public sealed class CL_RouletteLogic() : CL_FixedView(ECamLogicType.Roulette, new(500), 23);

/// <summary>Before the stage of the scratch tickets, beside the page.</summary>
public sealed class CL_ScratchLogic() : CL_FixedView(ECamLogicType.Scratch, new(500), 27.3f, 0.41f);

/// <summary>While a stage opens: a narrow look from where the camera is.</summary>
public sealed class CL_Openning() : CL_ScaneBase(ECamLogicType.Openning, 2)
{
    const float NarrowView = 40, ViewAfterwards = 55;

    protected override void OnActive()
    {
        // Without the base, which would stop a shake.
        if (Camera is not { } camera) return;
        camera.Enabled = true;
        camera.FieldOfView = NarrowView;
    }

    protected override void CalculateCameraPos(float deltaTime) { }

    protected override void OnDeactive()
    {
        if (Camera is { } camera) camera.FieldOfView = ViewAfterwards;
    }
}
