using System.Reflection;

namespace FiveLanes.Game;

/// <summary>Pulls its object to a place like a spring, and switches itself off there.</summary>
public sealed class SpringPosition : Component
{
    /// <summary>It has arrived when the square of the distance is only this part of what it was at the start.</summary>
    const float WorldNear = 0.001f, LocalNear = 0.00001f;

    public Vector3 target;
    public float strength = 10;

    /// <summary>The target is a place in the world, not under the parent.</summary>
    public bool worldSpace;

    /// <summary>Goes on in a pause.</summary>
    public bool ignoreTimeScale;

    [Own] public Action? onFinished;

    /// <summary>An object that is told of the arrival, set by a template: the method of this name is called with the spring.</summary>
    public SceneObject? eventReceiver;
    public string callWhenFinished = "";

    /// <summary>The spring whose listeners are being called.</summary>
    public static SpringPosition? current
    {
        get => World.Current.Find<SpringPosition>();
        private set => World.Current.SetSingle(value);
    }

    float mThreshold;

    Vector3 Place
    {
        get => worldSpace ? Object.Position : Object.LocalPosition;
        set
        {
            if (worldSpace) Object.Position = value;
            else Object.LocalPosition = value;
        }
    }

    /// <summary>One that is moving gets a new target.</summary>
    public static SpringPosition Begin(SceneObject go, Vector3 pos, float strength)
    {
        var spring = go.GetOrAdd<SpringPosition>();
        spring.target = pos;
        spring.strength = strength;
        spring.onFinished = null;
        if (!spring.Enabled) spring.mThreshold = 0;
        spring.Enabled = true;
        return spring;
    }

    protected override void Update()
    {
        if (mThreshold == 0) mThreshold = Vector3.DistanceSquared(target, Place) * (worldSpace ? WorldNear : LocalNear);
        Place = UIMath.SpringLerp(Place, target, strength, ignoreTimeScale ? TimeManager.unscaledDeltaTime : TimeManager.deltaTime);
        if (Vector3.DistanceSquared(target, Place) > mThreshold) return;
        Place = target;
        Enabled = false;
        current = this;
        try
        {
            onFinished?.Invoke();
            if (eventReceiver.Alive() && callWhenFinished != "") Send(eventReceiver, callWhenFinished);
        }
        finally { current = null; }
    }

    void Send(SceneObject receiver, string message)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (var component in receiver.GetAll<Component>())
            component.GetType().GetMethod(message, any, [typeof(SpringPosition)])?.Invoke(component, [this]);
    }
}
