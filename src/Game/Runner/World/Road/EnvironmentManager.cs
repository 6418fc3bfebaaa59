namespace FiveLanes.Game;

/// <summary>The sky of the runner's levels.</summary>
public sealed class EnvironmentManager : SystemBase
{
    public static EnvironmentManager Instance => World.Current.Single<EnvironmentManager>();

    /// <summary>Null before the first level.</summary>
    public EnvironmentBackground? mEB { get; private set; }

    /// <param name="environmentName">A row of the environment table; there may be none.</param>
    public void CreateEnvironment(string environmentName)
    {
        if (CfgCollectorManager.Instance.pEnvironmentBackgroundCfgReader.GetData(environmentName) is not { } row) return;
        ReleaseEnvironment();
        mEB = new(row);
        mEB.Init();
    }

    public void ReleaseEnvironment() => mEB?.Destroy();
}

/// <summary>A sky with its fog. It stays at the origin: a sky is drawn around the eye.</summary>
public sealed class EnvironmentBackground(EnvironmentBackgroundCfgUnit row) : ObjectBase
{
    SceneObject? mBackgroundRoot;

    protected override void OnInit()
    {
        mBackgroundRoot = World.Current.Assets.Template(row.pResPath)?.Copy();
        if (mBackgroundRoot == null) Logger.Error($"{row.pName}: no sky at \"{row.pResPath}\"");
        World.Current.Drawing.Light = SkyBoxLogic.LightOf(row.pName) with { HasFog = row.pUseFog, Fog = row.pfogColor };
    }

    protected override void OnDestroy()
    {
        if (mBackgroundRoot.Alive()) World.Current.Drawing.Light = new();
        mBackgroundRoot?.Destroy();
        mBackgroundRoot = null;
    }
}
