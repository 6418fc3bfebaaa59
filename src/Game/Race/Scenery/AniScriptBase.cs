namespace FiveLanes.Game;

/// <summary>What scripted scenery does.</summary>
public enum ScriptState
{
    None,
    Idle, // waits for the player
    Start, // rests before the next step
    Next, // leaves a step out

    // In the middle of a step
    Static, MoveLeft, MoveRight, MoveForward, CutToLeft, CutToRight, HorizontalToLeft, HorizontalToRight,
}

/// <summary>
/// Scenery that goes through a script when the player comes near: it waits, drives, changes lanes. Its number names a row of
/// <see cref="VarSpeedData"/>.
/// </summary>
public class AniScriptBase : AniBase
{
    protected static readonly Vector3 CutToLeft = Vector3.Normalize(new(-1, 0, 1)), CutToRight = Vector3.Normalize(new(1, 0, 1));

    readonly List<ScriptAction> ScriptActionList = [];
    float SenseTriggerDis;
    bool UseScript, UseCycle;

    /// <summary>A script that doesn't repeat has not come to its end yet.</summary>
    bool UseScriptCycle;

    int listScriptID;

    protected ScriptState mScriptState;

    /// <summary>Seconds that the present step or rest has taken, and its length.</summary>
    protected float curTime, maxTime;

    /// <summary>Units a second.</summary>
    protected float Speed;

    public override void Init()
    {
        base.Init();
        listScriptID = -1;
        UseScript = false;
        UseScriptCycle = true;
        (mScriptState, curTime, maxTime) = (ScriptState.None, 0, 0);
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
                ScriptActionList.AddRange(actions.ActionStruct.Split('|').Select(action => new ScriptAction(action)));
        UseScript = row.UseScript && ScriptActionList.Count > 0;
        mScriptState = ScriptState.Idle;
    }

    public override void UpdateBehaviour(float deltaTime, Vector3 pos, int state)
    {
        if (!UseScript || !UseScriptCycle) return;
        if (mScriptState == ScriptState.Idle && Vector3.Distance(Object.Position, pos) < SenseTriggerDis) mScriptState = ScriptState.Start;
        switch (mScriptState)
        {
            case ScriptState.None or ScriptState.Idle: break;
            case ScriptState.Start when curTime > maxTime: StartNext(); break;
            case ScriptState.Start: curTime += deltaTime; break;
            case ScriptState.Next: ChangeToStart(); break;
            default: MoveAction(Way(mScriptState), Speed); break;
        }
    }

    void StartNext()
    {
        if (++listScriptID == ScriptActionList.Count)
        {
            listScriptID = 0;
            // Until the thing is placed anew; one that only comes back stays where it is.
            if (!(UseScriptCycle = UseCycle)) return;
        }
        Animation_ScriptEXE(ScriptActionList[listScriptID]);
    }

    /// <summary>Begins a step.</summary>
    protected void Animation_ScriptEXE(ScriptAction _scriptAction)
    {
        (curTime, maxTime) = (0, _scriptAction.Time);
        switch (_scriptAction.Type)
        {
            case ScriptEditor.Static: mScriptState = ScriptState.Static; break;
            case ScriptEditor.MoveLeft: mScriptState = ScriptState.MoveLeft; break;
            case ScriptEditor.MoveRight: mScriptState = ScriptState.MoveRight; break;
            case ScriptEditor.MoveForward: mScriptState = ScriptState.MoveForward; break;
            case ScriptEditor.CutLeft: ChangeLane(ScriptState.CutToLeft); break;
            case ScriptEditor.CutRight: ChangeLane(ScriptState.CutToRight); break;
            case ScriptEditor.HorizontalLeft: ChangeLane(ScriptState.HorizontalToLeft); break;
            case ScriptEditor.HorizontalRight: ChangeLane(ScriptState.HorizontalToRight); break;
            default: break; // a rest
        }
    }

    /// <summary>Not beyond the outer lanes, and not off the road.</summary>
    void ChangeLane(ScriptState change)
    {
        var lane = GetUnderRoadNum();
        var outer = Way(change).X < 0 ? RoadMostLeftNameID : RoadMostRightNameID;
        if (lane == outer || lane == RoadInitNameID) mScriptState = ScriptState.Next;
        else ChangeLane(change, 1);
    }

    protected void ChangeLane(ScriptState change, int lanes) =>
        (mScriptState, curTime, maxTime) = (change, 0, Math.Abs(lanes * mRoadInterval / (Speed * Way(change).X)));

    /// <summary>Ends the present step.</summary>
    public void ChangeToStart() => (mScriptState, curTime, maxTime) = (ScriptState.Start, 0, 0);

    /// <summary>Goes on with the present step.</summary>
    /// <param name="_v3">In the object's own axes.</param>
    protected void MoveAction(Vector3 _v3, float _speed)
    {
        if (curTime > maxTime)
        {
            ChangeToStart();
            return;
        }
        curTime += TimeManager.deltaTime;
        if (_v3 != default) Object.Position += Vector3.Transform(_v3, Object.Rotation) * _speed * TimeManager.deltaTime;
    }

    /// <summary>Where a step leads, in the object's own axes.</summary>
    protected static Vector3 Way(ScriptState step) => step switch
    {
        ScriptState.MoveLeft or ScriptState.HorizontalToLeft => -Vector3.UnitX,
        ScriptState.MoveRight or ScriptState.HorizontalToRight => Vector3.UnitX,
        ScriptState.MoveForward => Vector3.UnitZ,
        ScriptState.CutToLeft => CutToLeft,
        ScriptState.CutToRight => CutToRight,
        _ => default,
    };
}
