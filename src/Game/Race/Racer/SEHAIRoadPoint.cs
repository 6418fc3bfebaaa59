namespace FiveLanes.Game;

/// <summary>What a rival does on a stretch of road: at each point of its script an action, once it has passed the point.</summary>
public sealed class SEHAIRoadPoint
{
    /// <summary>Actions: to the left or right, one more is one lane more; slower; and nothing to do.</summary>
    public const int Left = 1, Right = 4, SlowDown = 7, None = -1;

    /// <summary>Lanes of the lists 0 to 4, counted from the middle: a championship's four rivals begin on the first four.</summary>
    static readonly int[] Lanes = [-2, -1, 1, 2, 0];

    readonly List<(Vector3 Place, int Action)> script = [];
    List<PointClass> group = [];
    int m_iAIPointID;

    /// <summary>Distance to the next point in the last step; -1 before the first step.</summary>
    float m_fAiPointDis = -1;

    /// <summary>Gets the lists of a gate; one of them is chosen next. Without any there is no choice, and the last script goes on.</summary>
    public void SetAIPoint(List<PointClass>? _lstPointClass)
    {
        group = _lstPointClass ?? [];
        if (_lstPointClass == null) return;
        script.Clear();
        m_iAIPointID = 0;
        m_fAiPointDis = -1;
    }

    /// <summary>How many lanes an action leads to the right; fewer than 0 to the left.</summary>
    public static int LanesOf(int action) => action switch
    {
        >= Left and < Right => Left - 1 - action,
        >= Right and < SlowDown => action - Right + 1,
        _ => 0,
    };

    public void SelectIdRoadPoint(int _id)
    {
        if (_id < 0 || _id >= Lanes.Length) return;
        foreach (var path in group)
            if (path.MarkPath == Lanes[_id]) script.AddRange(path.ListV3.Zip(path.ListAction));
    }

    /// <summary>Chooses the list that begins nearest; of equally near ones the middle lane's, then the rightmost.</summary>
    public void SelectDisRoadPoint(Vector3 _playerPos)
    {
        var (chosen, nearest) = (None, float.MaxValue);
        for (var id = Lanes.Length - 1; id >= 0; id--)
        {
            if (group.Find(path => path.MarkPath == Lanes[id] && path.ListV3.Count > 0) is not { } path) continue;
            var distance = Vector3.Distance(path.ListV3[0], _playerPos);
            if (distance < nearest) (chosen, nearest) = (id, distance);
        }
        SelectIdRoadPoint(chosen);
    }

    /// <summary>Once a step. A point is passed when it gets farther away; then its action is due.</summary>
    public int AIPointLogic(Vector3 _playerPos)
    {
        if (m_iAIPointID >= script.Count) return None;
        var (place, action) = script[m_iAIPointID];
        var distance = Vector3.Distance(_playerPos, place);
        var passed = m_fAiPointDis >= 0 && distance > m_fAiPointDis;
        m_fAiPointDis = passed ? -1 : distance;
        if (!passed) return None;
        m_iAIPointID++;
        return action;
    }
}
