namespace FiveLanes.Game;

public enum EAiPointDir { Up, Down, L1, L2, R1, R2 }

/// <summary>A place on the road that gives orders to the first rival.</summary>
public sealed class SEHItemPoint : Component
{
    public EAiPointDir mEAiPointDir;

    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer != RaceLayer.Activator || SEHCharacterManager.Instance.pLstAIPlayer.FirstOrDefault() is not { } racer) return;
        switch (mEAiPointDir)
        {
            case EAiPointDir.Up: racer.CallJump(); break;
            case EAiPointDir.Down: racer.CallRoll(); break;
            case EAiPointDir.L1: racer.CallLMove(1); break;
            case EAiPointDir.L2: racer.CallLMove(2); break;
            case EAiPointDir.R1: racer.CallRMove(1); break;
            case EAiPointDir.R2: racer.CallRMove(2); break;
        }
    }
}
