namespace FiveLanes.Game;

/// <summary>
/// A place to run in: sky, backdrop and a road of sections. When the player has left a section behind, the next one is built at the
/// far end and the oldest is removed.
/// </summary>
/// <param name="define">Beginning of the names of its sections.</param>
/// <param name="keeps">Sections that stay when nothing follows them.</param>
public abstract class SectionSpace(string define, int keeps = 0) : SystemBase, ISectionNotify
{
    readonly List<SectionObject> mSectionList = [];
    GameBackgroundControl? mBackgroundControl;

    public BossManager pBossManager { get; } = new();

    public IReadOnlyList<SectionObject> pSectionList => mSectionList;

    /// <summary>The section on which the player is.</summary>
    public SectionObject? pCurrentSection { get; private set; }
    public uint pCurrentSectionId { get; private set; }

    public Vector3 pEndPoint { get; protected set; }

    /// <summary>Where the player goes on after a sub-space.</summary>
    public Vector3 pBattleSpaceResetPoint { get; set; }

    /// <summary>Sections asked for so far.</summary>
    protected int mSectionIndex;

    /// <summary>Where the first section begins.</summary>
    protected virtual Vector3 StartPoint => Vector3.Zero;

    // Scenery

    protected void CreateScenery(string environment, string background)
    {
        EnvironmentManager.Instance.CreateEnvironment(environment);
        mBackgroundControl?.Destroy();
        mBackgroundControl = new();
        mBackgroundControl.CreateBackground(background);
    }

    protected void CreateLevelScenery(int levelID) =>
        CreateScenery(LevelConfig.Instance.GetTypeData(levelID), LevelConfig.Instance.GetBackground(levelID));

    /// <summary>The end point of a row of the level table; without one the start, and a report.</summary>
    protected static Vector3 EndPointOf(int levelID)
    {
        var note = LevelConfig.Instance.GetNote(levelID);
        var numbers = note.Split('*').Select(part => float.TryParse(part, out var number) ? number : float.NaN).ToArray();
        if (numbers is [var x, var y, var z, ..] && !float.IsNaN(x + y + z)) return new(x, y, z);
        Logger.Error($"level {levelID}: Note can't be \"{note}\"");
        return Vector3.Zero;
    }

    /// <summary>Brings back what was hidden for a sub-space.</summary>
    public virtual void ResetSection()
    {
        ResetScenery();
        foreach (var section in mSectionList) section.Show();
        pBossManager.Show(true);
        MonsterManager.Instance.ShowMonster();
        CoinsManager.Instance.ShowMonster();
    }

    protected abstract void ResetScenery();

    /// <summary>Makes room for a sub-space.</summary>
    public virtual void HideSectionRoad()
    {
        RemoveBackground();
        foreach (var section in mSectionList) section.Hide();
        pBossManager.Show(false);
        MonsterManager.Instance.HideMonster();
        CoinsManager.Instance.HideMonster();
    }

    public virtual void ExitGameScene()
    {
        RemoveBackground();
        pBossManager.Release();
        foreach (var section in mSectionList) section.Destroy();
        mSectionList.Clear();
        pCurrentSection = null;
    }

    void RemoveBackground()
    {
        mBackgroundControl?.Destroy();
        mBackgroundControl = null;
    }

    // Sections

    /// <summary>Builds a section at the end of the road, if there is one with this id.</summary>
    public SectionObject? CreateSection(string ID)
    {
        if (SectionObject.CreateSectionObject(ID, define, mSectionIndex++) is not { } section) return null;
        section.RegisterNotify(this);
        section.SetPosition(mSectionList.Count == 0 ? StartPoint : mSectionList[^1].pLeavePosition);
        mSectionList.Add(section);
        pCurrentSection ??= section;
        return section;
    }

    /// <summary>Removes the oldest section.</summary>
    public void RecyclePreSection()
    {
        if (mSectionList.Count <= keeps) return;
        // What has run on ahead doesn't go with it.
        if (mSectionList is [{ pSection: { } old }, { pSection: { } next }, ..] && Traveller.Current?.Body is { } player)
            old.pItemList.HandOver(player.Position.Z, next.pItemList, next.Object);
        RecycleSection(mSectionList[0]);
    }

    public void RecycleSection(SectionObject? so)
    {
        if (so == null || !mSectionList.Remove(so)) return;
        so.Destroy();
    }

    /// <summary>The placed section with this id. When it comes several times, it is the one that the player came to last.</summary>
    public SectionObject? GetSectionObject(uint id) =>
        mSectionList.FindLast(section => section.pSectionId == id && section.pIsEnter) ?? mSectionList.Find(section => section.pSectionId == id);

    public virtual void onEnterSection(uint sectionId)
    {
        pCurrentSectionId = sectionId;
        pCurrentSection = GetSectionObject(sectionId);
    }

    public virtual void onLeaveSection(uint sectionId)
    {
        CreateNextSection();
        RecyclePreSection();
    }

    /// <summary>Builds the road on by one section, if there is more of it.</summary>
    public abstract void CreateNextSection();

    protected override void OnSystemUpdate(float deltaTime) => pBossManager.Update(deltaTime);

    protected override void OnSystemLateUpdate(float deltaTime)
    {
        mBackgroundControl?.LateUpdate(deltaTime);
        // From the far end, because the first one may be removed.
        for (var i = mSectionList.Count - 1; i >= 0; i--) mSectionList[i].LateUpdate(deltaTime);
    }

    /// <summary>A little above the nearest place from which the runner can go on.</summary>
    public Vector3 GetNearestSafeRebornPointPos(SceneObject role)
    {
        var places = mSectionList.Select(section => section.pSection!.GetNearestRebornPosition()).Where(place => place != Section.MAX_REBORN_POSITION);
        return places.Any() ? places.MinBy(place => Vector3.DistanceSquared(place, role.Position)) + new Vector3(0, 2, 0) : Section.MAX_REBORN_POSITION;
    }
}
