namespace FiveLanes.Game;

/// <summary>A backdrop of two equal strips side by side: the one that the camera has passed moves to the other end.</summary>
public sealed class GameBackgroundControl
{
    const int MAX_BACKGROUND_COUNT = 2;

    /// <summary>Distance ahead of the camera; scenery on a strip may be farther away.</summary>
    const float Depth = 15.4f;

    readonly List<BackgroundObjectUnit> mBackgroundList = [];

    /// <param name="ID">A row of the scenery table; there may be none.</param>
    public void CreateBackground(string ID)
    {
        if (ID == "") return;
        for (var i = 0; i < MAX_BACKGROUND_COUNT; i++) mBackgroundList.Add(new(ID));
        SortList();
    }

    void SortList()
    {
        var first = mBackgroundList[0];
        for (var i = 1; i < mBackgroundList.Count; i++) mBackgroundList[i].Place.Position = first.Place.Position + new Vector3(first.Width * i, 0, 0);
    }

    public void LateUpdate(float deltaTime)
    {
        if (mBackgroundList.Count == 0 || CameraManager.Instance.pMainCamera is not { } camera) return;
        var eye = camera.GetCameraPosition();
        foreach (var unit in mBackgroundList) unit.Place.Position = unit.Place.Position with { Z = eye.Z + Depth };

        var first = mBackgroundList[0];
        if (eye.X - (first.Place.Position.X + first.Width) <= first.Width / 2) return;
        mBackgroundList.RemoveAt(0);
        mBackgroundList.Add(first);
        SortList();
    }

    public void Destroy()
    {
        foreach (var unit in mBackgroundList) unit.Destroy();
        mBackgroundList.Clear();
    }
}

/// <summary>A strip of a backdrop with its scenery.</summary>
public sealed class BackgroundObjectUnit
{
    public SceneObject Place { get; }

    /// <summary>Along x.</summary>
    public float Width { get; }

    public BackgroundObjectUnit(string ID)
    {
        Place = new("Background:" + ID);
        float left = 0, right = 0;
        foreach (var content in SceneryGroupData.Instance.GetContentList(int.TryParse(ID, out var id) ? id : 0) ?? [])
        {
            if (SpawnManager.Instance.SpawnScenery(content.id, 1) is not { } thing) continue;
            thing.SetParent(Place, keepPlace: false);
            (thing.LocalPosition, thing.LocalRotation, thing.LocalScale) = (content.pos, content.rotate, content.scale);
            left = Math.Min(left, content.pos.X);
            right = Math.Max(right, content.pos.X);
        }
        Width = right - left;
    }

    public void Destroy()
    {
        foreach (var thing in Place.Children.ToArray()) SpawnManager.Instance.DespawnScenery(thing);
        Place.Destroy();
    }
}
