namespace FiveLanes.Game;

/// <summary>A stretch of the runner's road with what stands on it, built from its row in the section table.</summary>
public sealed partial class Section : Component
{
    /// <summary>Stands for "there is no place from which to go on".</summary>
    public static readonly Vector3 MAX_REBORN_POSITION = new(float.MaxValue);

    /// <summary>
    /// Items that are created when the player comes near, with their places in the section; and items that are due and wait for
    /// their tick.
    /// </summary>
    readonly List<ItemContentStru> mItemContentList = [], mPendingCreateItemList = [];
    readonly List<XCRoadBase> mRoadList = [];
    readonly List<SceneObject> mRoadSafeRebornPointList = [], mGroups = [];
    string mOriginalName = "";

    public string pSectionName { get; private set; } = "";
    public IReadOnlyList<XCRoadBase> pRoadList => mRoadList;
    public ItemList pItemList { get; } = new();
    public SceneObject? mStartPosition { get; private set; }
    public SceneObject? mEndPosition { get; private set; }
    /// <summary>A runner below it has fallen off the road.</summary>
    public SceneObject? mDeadPosition { get; private set; }

    /// <returns>False when there is no such section, or it has no road.</returns>
    public bool InitByID(string sectionType, string ID, int index)
    {
        mOriginalName = Object.Name;
        Object.Name = pSectionName = $"{sectionType}_Section:{ID}_{index}";
        if (XCMSectionData.Instance.GetContentList(int.TryParse(ID, out var id) ? id : 0) is not { } rows)
        {
            Logger.Error("Error Section ID " + ID);
            return false;
        }
        foreach (var row in rows)
        {
            if (row.mType == ESECTION_DATA_TYPE.ItemGroup) AddItemGroup(row);
            else if (row.mType == ESECTION_DATA_TYPE.RoadGroup) AddRoadGroup(row);
            else Logger.Error("error Data");
        }
        if (mRoadList.Count == 0) return false;
        mStartPosition = mRoadList.Select(road => road.startPointTransform!).MinBy(point => point.Position.Z);
        mEndPosition = mRoadList.Select(road => road.endPointTransform!).MaxBy(point => point.Position.Z);
        mDeadPosition = mRoadList[0].deadPointTransform;
        return true;
    }

    void AddItemGroup(ItemContentStru group)
    {
        var members = ItemGroupData.Instance.GetContentList(GroupID(group)) ?? [];
        for (var i = 0; i < members.Count; i++)
        {
            var item = new ItemContentStru();
            item.Clone(members[i]);
            item.pos += group.pos + (i < group.offsetInfo.Count ? group.offsetInfo[i].offset : Vector3.Zero);
            item.rotate *= group.rotate;
            mItemContentList.Add(item);
        }
    }

    void AddRoadGroup(ItemContentStru group)
    {
        // A parent for each group, because each has its own place and turn.
        var holder = new SceneObject($"{group.mType}:{mGroups.Count}", Object) { LocalPosition = group.pos, LocalRotation = group.rotate };
        mGroups.Add(holder);
        var members = RoadGroupData.Instance.GetContentList(GroupID(group)) ?? [];
        for (var i = 0; i < members.Count; i++)
        {
            if (SpawnManager.Instance.SpawnRoad(members[i].id, 1) is not { } piece) continue;
            piece.SetParent(holder, keepPlace: false);
            piece.LocalPosition = members[i].pos + (group.offsetInfo.Find(unit => unit.index == i)?.offset ?? Vector3.Zero);
            piece.LocalRotation = members[i].rotate;
            if (piece.Get<XCRoadBase>() is not { startPointTransform: not null, endPointTransform: not null } road)
            {
                Logger.Error($"{piece.Name} is no road piece with start and end");
                SpawnManager.Instance.DespawnRoad(piece);
                continue;
            }
            road.Init();
            mRoadList.Add(road);
            mRoadSafeRebornPointList.AddRange(road.roadSafeRebornPoint);
        }
    }

    static int GroupID(ItemContentStru group) => int.TryParse(group.prefabName, out var id) ? id : 0;

    public void Show()
    {
        Object.SetActive(true);
        pItemList.ForEach(static item => item.Show());
    }

    public void Hide()
    {
        Object.SetActive(false);
        pItemList.ForEach(static item => item.Hide());
    }

    /// <summary>Gives everything back to the pools.</summary>
    public void Recycle()
    {
        pItemList.Clear();
        foreach (var road in mRoadList)
        {
            road.Recycle();
            SpawnManager.Instance.DespawnRoad(road.Object);
        }
        mRoadList.Clear();
        mRoadSafeRebornPointList.Clear();
        foreach (var group in mGroups) group.Destroy();
        mGroups.Clear();
        mItemContentList.Clear();
        mPendingCreateItemList.Clear();
        Object.Name = mOriginalName;
    }

    /// <summary>The first direct child with this name, or null.</summary>
    public static SceneObject? GetChildByName(SceneObject trans, string name) => trans.Children.FirstOrDefault(child => child.Name == name);

    /// <summary>The nearest place from which the runner can go on after a fall.</summary>
    public Vector3 GetNearestRebornPosition() =>
        RoleService.Instance.GetRunningRole() is { } role && mRoadSafeRebornPointList.Count > 0
            ? mRoadSafeRebornPointList.Select(point => point.Position).MinBy(point => Vector3.DistanceSquared(point, role.GetPos()))
            : MAX_REBORN_POSITION;
}
