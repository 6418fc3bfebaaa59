namespace FiveLanes.Game;

/// <summary>Plays one state of an animator and the particles below through a pause.</summary>
public sealed class UnscaledTimeAnimation : Component
{
    /// <summary>Seconds that the state is taken to last.</summary>
    const float StateTime = 2.5f;

    const float Paused = 0.01f;

    public Animator? mAnim;
    public string mAnimName = "";

    List<Particles> mParticleSys = [];
    float mtp;

    protected override void OnStart() => mParticleSys = Object.GetAllBelow<Particles>();

    protected override void Update()
    {
        if (mAnim.Alive())
        {
            mtp += TimeManager.unscaledDeltaTime;
            mAnim.Play(mAnimName, mtp / StateTime);
        }
        if (TimeManager.timeScale >= Paused) return;
        foreach (var particles in mParticleSys) particles.Advance(TimeManager.unscaledDeltaTime);
    }
}

/// <summary>Moves the particles below on by real time, on top of their own.</summary>
public sealed class UnscaledTimeParticle : Component
{
    List<Particles> mParticleSys = [];

    protected override void OnCreated() => mParticleSys = Object.GetAllBelow<Particles>();

    protected override void Update()
    {
        foreach (var particles in mParticleSys) particles.Advance(TimeManager.unscaledDeltaTime);
    }
}
