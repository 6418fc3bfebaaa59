using System.Numerics;

namespace FiveLanes.Engine;

/// <summary>
/// Small pictures that fly, grow and fade. Switched on it starts anew; without a rate it ends with its last particle.
/// </summary>
public sealed class Particles : Flat
{
    [Template] public string Picture { get; set; } = "";
    [Template] public int Burst { get; set; }
    [Template] public float Rate { get; set; }
    [Template] public float[] Life { get; set; } = [1];
    [Template] public Vector3 At { get; set; }
    [Template] public Vector3 Box { get; set; }
    [Template] public Vector3 Way { get; set; } = Vector3.UnitY;
    [Template] public float[] Spread { get; set; } = [0];
    [Template] public float[] Start { get; set; } = [0];
    [Template] public float[] Speed { get; set; } = [0];
    [Template] public float Gravity { get; set; }
    [Template] public float Drag { get; set; }
    [Template] public float[] Size { get; set; } = [1];
    [Template] public Color[] Color { get; set; } = [Engine.Color.White];
    [Template] public Color[] Tints { get; set; } = [];
    [Template] public float Spin { get; set; }
    [Template] public float Stretch { get; set; }
    [Template] public bool Flat { get; set; }
    [Template] public bool World { get; set; }

    /// <summary>Flies on in a pause, as effects on pages do.</summary>
    [Template] public bool RealTime { get; set; }

    /// <summary>Seconds until a burst has ended; endless ones: 0.</summary>
    public float Duration => Rate > 0 ? 0 : Life[^1];

    public bool Ended { get; private set; }

    /// <summary>Moves on by hand, without a restart.</summary>
    public void Advance(float seconds) { }

    public void Restart() { }

    readonly Quads quads = new();

    protected internal override Quads Draw(Camera eye) => quads;
}
