namespace FiveLanes.Game;

/// <summary>The sky of the runner's levels.</summary>
public sealed class EnvironmentManager : SystemBase
{
    public static EnvironmentManager Instance => World.Current.Single<EnvironmentManager>();

    /// <summary>Null without a level.</summary>
    public EnvironmentBackground? mEB { get; private set; }

    public void CreateEnvironment(string environmentName) { }
    public void ReleaseEnvironment() { }
}

public sealed class EnvironmentBackground : ObjectBase;
