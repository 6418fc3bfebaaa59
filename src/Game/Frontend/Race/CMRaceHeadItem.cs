namespace FiveLanes.Game;

public enum ERaceHeadStatue
{
    None,
    /// <summary>Appears in the rival's lane.</summary>
    Show,
    /// <summary>Drifts.</summary>
    Move,
    /// <summary>Hidden, whatever the rival does.</summary>
    Stop,
    Destroy,
}

/// <summary>
/// The head of a rival behind the player, as in a mirror: the farther behind, the clearer. It drifts away from the side on which the
/// player drives.
/// </summary>
public sealed class CMRaceHeadItem : Component
{
    // Metres behind the player. From 10 to 20 nothing changes.
    const float Goes = 10, Comes = 20, Clears = 50, Clear = 100;

    const float FirstOpacity = 0.5f;

    /// <summary>How far a drift goes to either side, at most.</summary>
    const float mMoveOffset = 200;

    UITweenPosition mUIPos = null!;
    Picture mImgHead = null!;
    SEHPlayer mPlayer = null!;
    SEHAIPlayer mAIPlayer = null!;

    static float[] Columns => MainSceneDef.Instance.pRoadPosID;

    float Opacity { get => mImgHead.Color.A; set => mImgHead.Color = Color.White.Fade(value); }

    public void Create(SEHPlayer player, SEHAIPlayer curAI)
    {
        (mPlayer, mAIPlayer) = (player, curAI);
        mUIPos = Object.Get<UITweenPosition>()!;
        mImgHead = Object.Get<Picture>()!;
        Hide();
    }

    /// <summary>Sets the state; otherwise the head hides, shows and drifts by itself, as its rival drives.</summary>
    public void SetHeadStatue(ERaceHeadStatue type)
    {
        Enabled = type != ERaceHeadStatue.Stop;
        switch (type)
        {
            case ERaceHeadStatue.None or ERaceHeadStatue.Stop: Hide(); break;
            case ERaceHeadStatue.Show: Show(); break;
            case ERaceHeadStatue.Move: MoveTo(mUIPos.value.X); break;
            case ERaceHeadStatue.Destroy: Object.Destroy(); break;
        }
    }

    void Hide()
    {
        Opacity = 0;
        mUIPos.Stop();
    }

    protected override void FixedUpdate()
    {
        var way = mPlayer.Object.Position - mAIPlayer.Object.Position;
        var distance = way.Length();
        if (distance < Goes || Vector3.Dot(mAIPlayer.Object.Forward, way) <= 0) Hide();
        else if (distance >= Comes && Opacity == 0) Show();
        if (Opacity == 0) return;
        if (distance > Clears) Opacity = Math.Min(1, distance / Clear);
        Drift();
    }

    /// <summary>In the rival's own lane.</summary>
    void Show()
    {
        Opacity = FirstOpacity;
        mUIPos.value = mUIPos.value with { X = Columns[mAIPlayer.pCurRoadPosID] + RandomHelper.GetRandom(-5f, 5f) };
    }

    void Drift()
    {
        if (!mUIPos.Enabled) MoveTo(mUIPos.value.X);
        // It would stay on the player's side: it drifts to another column, but not to the outer one on that side.
        else if (mPlayer.pCurRoadPosID switch { 0 => IsLeftOf(2), 1 => IsLeftOf(1), 3 => IsRightOf(3), 4 => IsRightOf(2), _ => false })
            MoveTo(Columns[RandomHelper.GetRandom(mPlayer.pCurRoadPosID == 0 ? 1 : 0, mPlayer.pCurRoadPosID == 4 ? 4 : 5)]);

        bool IsLeftOf(int column) => Math.Max(mUIPos.value.X, mUIPos.to.X) < Columns[column];
        bool IsRightOf(int column) => Math.Min(mUIPos.value.X, mUIPos.to.X) > Columns[column];
    }

    /// <summary>Drifts to somewhere near a place, but never to the outer columns.</summary>
    void MoveTo(float place)
    {
        var x = place + RandomHelper.GetRandom(-mMoveOffset, mMoveOffset);
        if (x <= Columns[0]) x = Columns[1];
        else if (x >= Columns[4]) x = Columns[3];
        mUIPos.from = mUIPos.value;
        mUIPos.to = mUIPos.from with { X = x };
        mUIPos.duration = RandomHelper.GetRandom(1f, 3f);
        mUIPos.ResetToBeginning(true);
        mUIPos.Play(true);
    }
}
