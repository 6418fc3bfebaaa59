namespace FiveLanes.Game;

public enum ScriptEditor { None, Static, MoveLeft, MoveRight, MoveForward, CutLeft, CutRight, HorizontalLeft, HorizontalRight }

/// <summary>One step of a script: what, how long and, for monsters, which way.</summary>
public readonly record struct ScriptAction(int Type, float Time, Vector3 V3)
{
    /// <summary>"type:seconds", "type:seconds_x*y*z", or with "_1" at the end when the direction's length counts, too.</summary>
    public static ScriptAction Parse(string text)
    {
        var fields = text.Split('_');
        var step = fields[0].Split(':');
        var way = fields.Length > 1 && fields[1].Count(c => c == '*') == 2 ? Pose.Point(fields[1]) : default;
        var asWritten = way == default || (fields.Length > 2 && fields[2] == "1");
        return new(int.Parse(step[0]), float.Parse(step[1]), asWritten ? way : Vector3.Normalize(way));
    }
}

/// <summary>
/// Scenery that goes through a script when the player comes near: it waits, drives, changes lanes. Its number names a row of
/// <see cref="VarSpeedData"/>.
/// </summary>
public class AniScriptBase : AniBase
{
    const int OuterLane = 2;

    protected static readonly Vector3 CutToLeft = Vector3.Normalize(new(-1, 0, 1)), CutToRight = Vector3.Normalize(new(1, 0, 1));

    readonly List<ScriptAction> ScriptActionList = [];
    float SenseTriggerDis;
    bool UseScript, UseCycle, waits;

    /// <summary>A script that doesn't repeat has not come to its end yet.</summary>
    bool UseScriptCycle;

    int listScriptID;

    // The present step: its direction in the object's axes, the time it has taken and its length.
    Vector3 way;
    float curTime, maxTime;

    /// <summary>Units a second.</summary>
    protected float Speed;

    /// <summary>In the middle of a step.</summary>
    protected bool IsStepping { get; private set; }

    public override void Init()
    {
        base.Init();
        listScriptID = -1;
        UseScript = false;
        UseScriptCycle = true;
        Rest();
    }

    public override void ResetBaseData(int baseData)
    {
        if (!VarSpeedData.dataMap.TryGetValue(baseData, out var row))
        {
            Log.Error($"no row {baseData} of {nameof(VarSpeedData)} for {Object.Name}");
            return;
        }
        (SenseTriggerDis, Speed, UseCycle) = (row.SenseTriggerDis, row.Speed, row.UseCycle);
        ScriptActionList.Clear();
        foreach (var script in row.PropScript.Split('|'))
            if (int.TryParse(script, out var id) && PropScriptData.dataMap.TryGetValue(id, out var actions))
                ScriptActionList.AddRange(actions.ActionStruct.Split('|').Select(ScriptAction.Parse));
        UseScript = row.UseScript && ScriptActionList.Count > 0;
        waits = true;
    }

    public override void UpdateBehaviour(float deltaTime, Vector3 pos, int state)
    {
        if (!UseScript || !UseScriptCycle || (waits && Vector3.Distance(Object.Position, pos) >= SenseTriggerDis)) return;
        waits = false;
        if (IsStepping || curTime <= maxTime) Move(deltaTime);
        else StartNext();
    }

    void StartNext()
    {
        if (++listScriptID == ScriptActionList.Count)
        {
            listScriptID = 0;
            // Until the thing is placed anew; one that only comes back stays where it is.
            if (!(UseScriptCycle = UseCycle)) return;
        }
        var action = ScriptActionList[listScriptID];
        switch ((ScriptEditor)action.Type)
        {
            case ScriptEditor.Static: Step(Vector3.Zero, action.Time); break;
            case ScriptEditor.MoveLeft: Step(-Vector3.UnitX, action.Time); break;
            case ScriptEditor.MoveRight: Step(Vector3.UnitX, action.Time); break;
            case ScriptEditor.MoveForward: Step(Vector3.UnitZ, action.Time); break;
            case ScriptEditor.CutLeft: ChangeLane(CutToLeft); break;
            case ScriptEditor.CutRight: ChangeLane(CutToRight); break;
            case ScriptEditor.HorizontalLeft: ChangeLane(-Vector3.UnitX); break;
            case ScriptEditor.HorizontalRight: ChangeLane(Vector3.UnitX); break;
            default: (curTime, maxTime) = (0, action.Time); break; // a pause
        }
    }

    /// <summary>Not beyond the outer lanes, and not off the road.</summary>
    void ChangeLane(Vector3 way)
    {
        if (GetUnderRoadNum() is { } lane && lane != OuterLane * Math.Sign(way.X)) ChangeLane(way, 1);
        else Rest();
    }

    protected void ChangeLane(Vector3 way, int lanes) => Step(way, Math.Abs(lanes * mRoadInterval / (Speed * way.X)));

    void Step(Vector3 way, float time)
    {
        (this.way, curTime, maxTime) = (way, 0, time);
        IsStepping = true;
    }

    /// <summary>Goes on with the present step or pause.</summary>
    protected void Move(float deltaTime)
    {
        if (curTime > maxTime)
        {
            Rest();
            return;
        }
        curTime += deltaTime;
        if (way != default) Object.Position += Vector3.Transform(way, Object.Rotation) * Speed * deltaTime;
    }

    void Rest()
    {
        (way, curTime, maxTime) = (default, 0, 0);
        IsStepping = false;
    }
}
