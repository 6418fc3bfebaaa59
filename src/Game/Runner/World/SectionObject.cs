namespace FiveLanes.Game;

public interface ISectionNotify
{
    void onEnterSection(uint sectionId);
    void onLeaveSection(uint sectionId);
}

/// <summary>A placed section: tells when the player's car comes onto it and when it has left it behind.</summary>
public sealed class SectionObject : ObjectBase
{
    public uint pSectionId { get; private set; }
    public Vector3 pEnterPosition { get; private set; }
    public Vector3 pLeavePosition { get; private set; }
    public Section? pSection { get; private set; }

    public void Show() => pSection?.Show();
    public void Hide() => pSection?.Hide();
    public void RegisterNotify(ISectionNotify listener) { }
    public void UnregisterNotify(ISectionNotify listener) { }
}
