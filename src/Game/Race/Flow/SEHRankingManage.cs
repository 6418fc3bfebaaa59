namespace FiveLanes.Game;

/// <summary>Sets every racer's place in each frame, by the distance driven. A finished racer keeps the place it came in.</summary>
public sealed class SEHRankingManage : Component
{
    /// <summary>
    /// Distance that a bend counts for, from its first point to its last. A racer's own count stands still in a bend; without
    /// this, racers in the same bend would be ranked by where they entered it.
    /// </summary>
    const float BendWay = 100;

    /// <summary>Racers that haven't finished, the player first.</summary>
    readonly List<SEHCharacter> racing = [];

    /// <summary>The best place that no finished racer has taken.</summary>
    int m_iRanking = 1;

    /// <summary>Takes in who has no place yet. A race without rivals has no places.</summary>
    public void Init()
    {
        var race = SEHCharacterManager.Instance;
        if (race.pLstAIPlayer.Count == 0) return;
        if (race.pPlayer is { } player) Add(player);
        foreach (var rival in race.pLstAIPlayer) Add(rival);

        void Add(SEHCharacter racer)
        {
            if (racer.pCurRanking == 0 && !racing.Contains(racer)) SetLstRankingDis2(racer);
        }
    }

    /// <summary>This racer has a place from now on.</summary>
    public void SetLstRankingDis2(SEHCharacter _character) => racing.Add(_character);

    protected override void Update() => CheckRanking2();

    /// <summary>Looks at all places anew.</summary>
    public void CheckRanking2()
    {
        // A racer may have been replaced.
        racing.RemoveAll(static racer => !racer.Alive());
        Init();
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

    /// <summary>The first of the racers who have finished since the last frame.</summary>
    SEHCharacter? NextFinished()
    {
        SEHCharacter? next = null;
        foreach (var racer in racing)
            if (racer.pIsPassGame && (next == null || racer.pCurRanking < next.pCurRanking)) next = racer;
        return next;
    }

    static float Way(SEHCharacter racer) => racer.pRankingWalkDis + racer.pBends * BendWay;
}
