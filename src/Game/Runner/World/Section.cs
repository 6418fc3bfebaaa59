namespace FiveLanes.Game;

/// <summary>A stretch of the runner's road with what stands on it.</summary>
public sealed class Section : Component, IItemNotify
{
    /// <summary>There is no place to go on from.</summary>
    public static readonly Vector3 MAX_REBORN_POSITION = new(float.MaxValue);

    readonly List<XCRoadBase> mRoadList = [];
    readonly List<XCItemBase> mItemList = [];

    public string pSectionName { get; private set; } = "";
    public IReadOnlyList<XCRoadBase> pRoadList => mRoadList;
    public IReadOnlyList<XCItemBase> pItemList => mItemList;
    public SceneObject? mStartPosition { get; private set; }
    public SceneObject? mEndPosition { get; private set; }
    /// <summary>Below it a runner is lost.</summary>
    public SceneObject? mDeadPosition { get; private set; }

    public bool InitByID(string sectionType, string ID, int index) => true;
    public void Show() { }
    public void Hide() { }
    public void Recycle() { }
    public void AddItem(XCItemBase item) { }
    public void RemoveItem(XCItemBase item) { }
    public Vector3 GetNearestRebornPosition() => MAX_REBORN_POSITION;
    public void SectionLateUpdate(float deltaTime) { }
}
