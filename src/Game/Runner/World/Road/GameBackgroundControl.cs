namespace FiveLanes.Game;

/// <summary>A backdrop of two equal strips side by side: the one that the camera has passed moves to the other end.</summary>
public sealed class GameBackgroundControl
{
    const int MAX_BACKGROUND_COUNT = 2;

    /// <summary>Distance ahead of the camera; scenery on a strip may be farther away.</summary>
    const float Depth = 15.4f;

    readonly List<BackgroundObjectUnit> mBackgroundList = [];

    /// <summary>Of a strip.</summary>
    float Width => mBackgroundList[0].pBackgroundBounds.Size.X;

    /// <param name="ID">A row of the scenery table; there may be none.</param>
    public void CreateBackground(string ID)
    {
        if (ID == "") return;
        for (var i = 0; i < MAX_BACKGROUND_COUNT; i++)
        {
            var unit = new BackgroundObjectUnit(ID);
            unit.RecalculateBounds();
            mBackgroundList.Add(unit);
        }
        SortList();
    }

    void SortList()
    {
        var start = mBackgroundList[0].pBackgroundTrans.Position;
        for (var i = 1; i < mBackgroundList.Count; i++) mBackgroundList[i].pBackgroundTrans.Position = start + new Vector3(Width * i, 0, 0);
    }

    public void LateUpdate(float deltaTime)
    {
        if (mBackgroundList.Count == 0 || CameraManager.Instance.pMainCamera is not { } camera) return;
        var eye = camera.GetCameraPosition();
        foreach (var unit in mBackgroundList) unit.pBackgroundTrans.Position = unit.pBackgroundTrans.Position with { Z = eye.Z + Depth };

        var first = mBackgroundList[0];
        if (eye.X - first.pBackgroundTrans.Position.X <= Width * 1.5f) return;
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
