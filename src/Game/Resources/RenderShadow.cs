namespace FiveLanes.Game;

/// <summary>The soft spot on the ground below one figure or car: its model's own, or a round one.</summary>
public sealed class RenderShadow
{
    const string Name = "Shadow", Round = "Models/rocket_skates";

    /// <summary>Above the ground, so that neither hides the other.</summary>
    const float Lift = 0.08f;

    /// <summary>The look down begins this far above the feet.</summary>
    const float LookFrom = 0.5f;

    SceneObject? mTargetObject, mShadow;
    Vector3 mPlace;
    float mCastingDistance;

    /// <summary>Casts the shadow.</summary>
    public void SetTargetObject(SceneObject go) => mTargetObject = go;

    /// <param name="shadowDistance">How deep the ground may lie below the target.</param>
    /// <param name="lightness">Ignored, as the camera is: the spot is as dark as its model has it.</param>
    public void CreateShadow(float shadowDistance, float lightness = 0.6f, SceneObject? cameraT = null)
    {
        mCastingDistance = shadowDistance;
        mShadow = mTargetObject?.GetAllBelow<MeshView>().Find(static view => view.Object.Name == Name)?.Object
            ?? World.Current.Assets.Template(Round)?.Find(Name)?.Copy(mTargetObject);
        mShadow?.SetParent(mTargetObject);
    }

    /// <summary>Where it lies as seen from the target; at first straight below.</summary>
    public void SetProjectorPosition(Vector3 pos) => mPlace = pos;

    /// <summary>1: as large as the model has it.</summary>
    public void SetProjectorOrtSize(float size) => mShadow?.LocalScale = new(size);

    public void LateUpdate(float deltaTime) => OrientToEncloseTarget();

    /// <summary>Follows the target. Without ground below it stays where it is.</summary>
    public void OrientToEncloseTarget()
    {
        if (mTargetObject.Alive() && mShadow.Alive()) Lay(mShadow, mTargetObject, mTargetObject.Position + mPlace, mCastingDistance);
    }

    /// <summary>Lays a shadow on the ground below a place, along the slope.</summary>
    /// <returns>False when there is no ground.</returns>
    internal static bool Lay(SceneObject shadow, SceneObject target, Vector3 place, float reach)
    {
        if (Rays.First(place + LookFrom * Vector3.UnitY, -Vector3.UnitY, reach, 1 << Mover.Ground, target) is not { } ground) return false;
        // Over the end of a ramp it would stand on its edge.
        var up = ground.Normal.Y < SEHCharacter.SlopeFacing ? Vector3.UnitY : ground.Normal;
        shadow.Position = ground.Point + Lift * up;
        // A racer's model turns in skids and lane changes, the racer himself doesn't.
        shadow.Rotation = Turn.OnSlope(shadow.Parent!.Forward, up);
        return true;
    }

    public void Destroy()
    {
        mShadow?.Destroy();
        mShadow = null;
    }
}
