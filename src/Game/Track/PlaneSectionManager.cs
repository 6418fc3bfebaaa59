namespace FiveLanes.Game;

/// <summary>Drives the track along with a plane instead of a racer.</summary>
public sealed class PlaneSectionManager : Component
{
    bool ActionStart;

    /// <summary>Null until a plane's game has begun.</summary>
    public static PlaneSectionManager? Instance => World.Current.Find<PlaneSectionManager>();

    static CommonSectionLogic Track => CommonSectionLogic.Instance;

    public void Init()
    {
        World.Current.SetSingle(this);
        ActionStart = false;
    }

    public void SetActionStart(bool value) => ActionStart = value;

    protected override void Update()
    {
        if (ActionStart && PlanePlayer.Instance is { } plane) Track.SectionLogicUpdate(plane.Object.Position, plane.GetSkill());
    }

    public SceneObject? AddProp(string name, string path, Vector3 pos) => Track.AddProp(name, path, pos);
    public SceneObject? AddBullet(string name, string path, Vector3 pos) => Track.AddBullet(name, path, pos);
}
