namespace FiveLanes.Game;

public enum ScriptEditor { None, Static, MoveLeft, MoveRight, MoveForward, CutLeft, CutRight, HorizontalLeft, HorizontalRight }

/// <summary>
/// One step of a script as tables write it: "type:seconds", "type:seconds_x*y*z", or with "_1" at the end when the direction's length
/// counts, too.
/// </summary>
public abstract class ScriptStep<T> where T : struct, Enum
{
    public T Type { get; }
    public float Time { get; }

    /// <summary>Which way, and the same as it is written. Only monsters use it.</summary>
    public Vector3 V3 { get; }
    public Vector3 OriginalV3 { get; }

    protected ScriptStep(string text)
    {
        var fields = text.Split('_');
        var step = fields[0].Split(':');
        (Type, Time) = (Enum.Parse<T>(step[0]), float.Parse(step[1]));
        if (fields.Length == 1 || fields[1].Count(c => c == '*') != 2) return;
        OriginalV3 = Pose.Point(fields[1]);
        var asWritten = OriginalV3 == default || (fields.Length > 2 && fields[2] == "1");
        V3 = asWritten ? OriginalV3 : Vector3.Normalize(OriginalV3);
    }
}

/// <summary>A step of a vehicle, see <see cref="AniScriptBase"/>.</summary>
public sealed class ScriptAction(string _analysis) : ScriptStep<ScriptEditor>(_analysis);

/// <summary>A step of a monster, see <see cref="AniMonsterBase"/>.</summary>
public sealed class MonIntellAction(string _analysis) : ScriptStep<MonEditor>(_analysis);
