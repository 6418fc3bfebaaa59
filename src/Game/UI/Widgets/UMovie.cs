namespace FiveLanes.Game;

/// <summary>Shows pictures one after the other on the same object's picture, again and again.</summary>
public class UMovie : Component
{
    /// <summary>What its template calls it.</summary>
    public string movieName = "movieName";

    /// <summary>Paths of the pictures.</summary>
    public List<string> lSprites = [];

    /// <summary>Seconds for each.</summary>
    public float fSep = 0.05f;

    /// <summary>The picture shown, at first the one to begin with.</summary>
    public int curFrame;

    readonly Dictionary<int, Action> dMovieEvents = [];
    Picture? shower;
    float fDelta;

    public int FrameCount => lSprites.Count;
    public float showerWidth => shower?.Object.Get<Rect>()?.Area.X ?? 0;
    public float showerHeight => shower?.Object.Get<Rect>()?.Area.Y ?? 0;

    protected virtual float FrameTime => TimeManager.deltaTime;

    protected override void OnCreated() => shower = Object.Get<Picture>();
    protected override void OnStart() => Play(curFrame);

    /// <summary>After the last one comes the first again.</summary>
    public void Play(int iFrame)
    {
        if (FrameCount == 0) return;
        curFrame = iFrame < FrameCount ? iFrame : 0;
        shower?.Texture = World.Current.Assets.Texture(lSprites[curFrame]);
        dMovieEvents.GetValueOrDefault(curFrame)?.Invoke();
    }

    /// <summary>Calls back each time the picture comes.</summary>
    public void RegistMovieEvent(int frame, Action delEvent) => dMovieEvents[frame] = dMovieEvents.GetValueOrDefault(frame) + delEvent;

    public void UnregistMovieEvent(int frame, Action delEvent)
    {
        if (dMovieEvents.GetValueOrDefault(frame) - delEvent is { } left) dMovieEvents[frame] = left;
        else dMovieEvents.Remove(frame);
    }

    protected override void Update()
    {
        fDelta += FrameTime;
        if (fDelta <= fSep) return;
        fDelta = 0;
        Play(curFrame + 1);
    }
}
