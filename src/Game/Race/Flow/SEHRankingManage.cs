namespace FiveLanes.Game;

/// <summary>Tells every racer its place in each frame, by the way it has made. A finished racer keeps the place it came in.</summary>
public sealed class SEHRankingManage : Component
{
    /// <summary>
    /// What a bend is worth in units of way, from its first point to its last. The way of a racer stands still in there, and
    /// without this those who drive through one bend would change places by how far the gate reached out to them.
    /// </summary>
    const float BendWay = 100;

    /// <summary>Who is still racing, the player first.</summary>
    readonly List<SEHCharacter> racing = [];

    /// <summary>The best place that nobody has for good.</summary>
    int m_iRanking = 1;

    public void Init()
    {
        var race = SEHCharacterManager.Instance;
        if (race.pLstAIPlayer.Count == 0) return;
        racing.Add(race.pPlayer!);
        racing.AddRange(race.pLstAIPlayer);
    }

    protected override void Update()
    {
        while (NextFinished() is { } finished)
        {
            finished.pCurRanking = m_iRanking++;
            racing.Remove(finished);
        }
        for (var i = 0; i < racing.Count; i++)
        {
            var place = m_iRanking;
            for (var j = 0; j < racing.Count; j++)
                if (Way(racing[j]) > Way(racing[i]) || (j < i && Way(racing[j]) == Way(racing[i]))) place++;
            racing[i].pCurRanking = place;
        }
    }

    /// <summary>Of those who came in since the last frame the one who was ahead.</summary>
    SEHCharacter? NextFinished()
    {
        SEHCharacter? next = null;
        foreach (var racer in racing)
            if (racer.pIsPassGame && (next == null || racer.pCurRanking < next.pCurRanking)) next = racer;
        return next;
    }

    static float Way(SEHCharacter racer) => racer.pRankingWalkDis + racer.pBends * BendWay;
}
