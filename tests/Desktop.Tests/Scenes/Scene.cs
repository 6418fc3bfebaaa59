namespace FiveLanes.Desktop.Tests;

/// <summary>Something to look at by hand and to run as a test.</summary>
public abstract class Scene
{
    public abstract void Build();
}
