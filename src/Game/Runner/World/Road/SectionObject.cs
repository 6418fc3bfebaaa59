namespace FiveLanes.Game;

public interface ISectionNotify
{
    void onEnterSection(uint sectionId);
    void onLeaveSection(uint sectionId);
}

/// <summary>A placed section: tells when the player comes onto it and when it lies behind.</summary>
public sealed class SectionObject : ObjectBase
{
    readonly NotifyList<ISectionNotify> mNotifyList = new();
    bool mIsLeave;

    public uint pSectionId { get; private set; }

    /// <summary>The player has come onto it.</summary>
    public bool pIsEnter { get; private set; }
    public Vector3 pEnterPosition { get; private set; }
    public Vector3 pLeavePosition { get; private set; }
    public Section? pSection { get; private set; }

    /// <param name="sectionStartName">The kind of road that it belongs to.</param>
    /// <param name="sectionIndex">Number of sections before it on the road.</param>
    /// <returns>Null, and a report, when there is no such section.</returns>
    public static SectionObject? CreateSectionObject(string ID, string sectionStartName, int sectionIndex)
    {
        var section = new SceneObject("Section").Add<Section>();
        if (section.InitByID(sectionStartName, ID, sectionIndex))
        {
            var made = new SectionObject();
            made.SetSection(section, ID);
            return made;
        }
        section.Recycle();
        section.Object.Destroy();
        return null;
    }

    public void SetSection(Section section, uint sectionIndex) => (pSection, pSectionId) = (section, sectionIndex);
    public void SetSection(Section section, string sectionIndex) => SetSection(section, uint.Parse(sectionIndex));

    /// <summary>Where the player comes onto it and where it ends; <see cref="SetPosition"/> sets both.</summary>
    public void SetEnterPosition(Vector3 pos) => pEnterPosition = pos;
    public void SetLeavePosition(Vector3 pos) => pLeavePosition = pos;

    /// <summary>Puts the start of the section at a place.</summary>
    public void SetPosition(Vector3 pos)
    {
        if (pSection is not { mStartPosition: { } start, mEndPosition: { } end } section) return;
        section.Object.Position += pos - start.Position;
        SetEnterPosition(start.Position);
        SetLeavePosition(end.Position);
    }

    public void Show() => pSection?.Show();
    public void Hide() => pSection?.Hide();
    public void RegisterNotify(ISectionNotify listener) => mNotifyList.AddListener(listener);
    public void UnregisterNotify(ISectionNotify listener) => mNotifyList.RemoveListener(listener);

    protected override void OnLateUpdate(float deltaTime)
    {
        CalculateSectionState();
        pSection?.SectionLateUpdate(deltaTime);
    }

    void CalculateSectionState()
    {
        if (Traveller.Current?.Body is not { } player) return;
        var z = player.Position.Z;
        if (!pIsEnter && z >= pEnterPosition.Z)
        {
            pIsEnter = true;
            mNotifyList.Notify(listener => listener.onEnterSection(pSectionId));
        }
        if (!mIsLeave && z >= pLeavePosition.Z + RoadDefine.ROAD_RECYCLE_DISTANCE)
        {
            mIsLeave = true;
            mNotifyList.Notify(listener => listener.onLeaveSection(pSectionId));
        }
    }

    protected override void OnDestroy()
    {
        if (!pSection.Alive()) return;
        pSection.Recycle();
        pSection.Object.Destroy();
        pSection = null;
    }
}
