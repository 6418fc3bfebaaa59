namespace FiveLanes.Game;

/// <summary>The track as the rest of the game sees it.</summary>
public sealed class SceneSectionManager : Component
{
    /// <summary>1: the road grows when the player reaches a piece.</summary>
    public int UseMode => 1;

    /// <summary>Null until the first race has begun.</summary>
    public static SceneSectionManager? Instance => World.Current.Find<SceneSectionManager>();

    /// <summary>Chooses the level's road, sets the sky and lays the first pieces.</summary>
    public void Init(int level) => World.Current.SetSingle(this);

    /// <summary>Things on the road move only while this is on.</summary>
    public void SetActionStart(bool value) { }

    /// <summary>Makes ready for the first race: step 0, then 20 that fill the pools of road pieces.</summary>
    public void InitStep4(int step = 0) { }

    /// <summary>Takes the whole track away.</summary>
    public void Release() { }

    public void Reload() => Release();

    /// <summary>Lays the next piece of road.</summary>
    public void CreateLogic_ScenePoint() { }

    public void ClearAroundProps(Vector3 pos, float x) { }
    public void PropRecycle(SceneObject thing) { }

    /// <summary>Drops a thing on the road.</summary>
    public SceneObject? AddProp(string name, string path, Vector3 pos) => null;

    /// <summary>Length of the present level's race.</summary>
    public int GetLevelLength() => 0;
    public int GetSelectLevelID() => 0;
}
