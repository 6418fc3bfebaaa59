namespace FiveLanes.Game;

/// <summary>Stands between a game and its track: lets the track run or rest, and hands on what is asked of it.</summary>
public abstract class SceneSectionLogic
{
    protected SectionLogic sLogic = new();

    /// <summary>The track gets its frames only while this is on.</summary>
    protected bool SectionStateFlag;

    /// <summary>For games with steps of their own.</summary>
    public virtual void Init(int level, int baseData) { }

    /// <summary>Each frame: the player's place and skill bits.</summary>
    public virtual void SectionLogicUpdate(Vector3 pos, int state)
    {
        if (SectionStateFlag) sLogic.SectionUpdate(pos, state);
    }

    /// <summary>Takes the whole track away.</summary>
    public virtual void ClearSectionLogic()
    {
        SectionStateFlag = false;
        sLogic.RecycleAll();
    }

    /// <summary>Moves the whole road back along z, so that it stays near the origin.</summary>
    public virtual void ChangeRPDistance(float minusZ) => sLogic.ChangeRoadPropData(minusZ);

    /// <summary>Removes things that lie nearer than x in both directions, if they may be removed.</summary>
    public virtual void ClearRoleRoundProps(Vector3 pos, float x) => sLogic.ClearAroundProps(pos, x);

    /// <summary>The things of a unit, relative to a place.</summary>
    public virtual void CreateProps(Vector3 pos, string key) => sLogic.CreateProps(pos, key);

    /// <summary>Lays the next piece of road.</summary>
    public virtual void NextRoad() => sLogic.RoadLogic_NextRoad();

    public virtual void PropRecycle(SceneObject thing) => sLogic.PropRecycle(thing);

    /// <summary>Drops a thing on the road.</summary>
    public virtual SceneObject? AddProp(string name, string path, Vector3 pos) => sLogic.AddProp(name, path, pos);

    /// <summary>Fires something that flies until a plane's camera no longer sees it.</summary>
    public virtual SceneObject? AddBullet(string name, string path, Vector3 pos) => sLogic.AddBullet(name, path, pos);
}
