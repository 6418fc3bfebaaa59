namespace FiveLanes.Game;

// What a racer does when one of its volumes touches something, see SEHCharacterCollider.

/// <summary>Sits on one of a racer's volumes.</summary>
public abstract class RacerTrigger : Component
{
    protected SEHCharacter m_character { get; private set; } = null!;

    /// <summary>Whose volume it is.</summary>
    public void SetCharacter(SEHCharacter _character) => m_character = _character;
}

public sealed class FrontTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        var thing = other.Object;
        if (thing.Layer == RaceLayer.Obstacle)
        {
            m_character.Die(EDieType.Stop);
            // The volume stands three levels below the thing itself.
            thing.Parent?.Parent?.Parent?.SetActive(false);
        }
        else if (thing.Layer == RaceLayer.Scenery && thing.Get<ItemBase>() is { } item)
        {
            // The player's shield counts for rivals too.
            var skill = SEHCharacterManager.Instance.pPlayer?.pCharacterSkill;
            if (skill != null && skill.GetSkill().Has(RoleSkills.Invincible)) item.FlyRecycleParent();
            else
            {
                m_character.Die(EDieType.Stop);
                item.RecycleParent();
            }
        }
    }
}

public sealed class LeftSideTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer == RaceLayer.Obstacle) m_character.Faint(new(-1, 2, 0));
    }
}

public sealed class RightSideTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer == RaceLayer.Obstacle) m_character.Faint(new(1, 2, 0));
    }
}

/// <summary>The feet: ground, boost strips and slow strips.</summary>
public sealed class GroundTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other) => Touch(other.Object, true);

    protected override void OnOverlapStay(Volume own, Volume other)
    {
        if (other.Object.Layer == Mover.Ground) m_character.SetGround(true);
    }

    protected override void OnOverlapLeave(Volume own, Volume other) => Touch(other.Object, false);

    void Touch(SceneObject thing, bool on)
    {
        if (thing.Layer == Mover.Ground) m_character.SetGround(on);
        else if (thing.Layer != RaceLayer.Strip) return;
        else if (thing.Tag == "Slow") m_character.SetSlowDownSpeed(on);
        else if (thing.Tag != "Acc") return;
        else if (on) m_character.CallSpeedUp();
        else m_character.ResetSpeedUp();
    }
}

/// <summary>Sits on a volume that only rivals have.</summary>
public abstract class RivalTrigger : Component
{
    public SEHAIPlayer m_aiPlayer { get; set; } = null!;
}

/// <summary>A rival turns see-through while the player's pickup volume is in it.</summary>
public sealed class AIColPlayerTrigger : RivalTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other) => Fade(other.Object, 0.3f);
    protected override void OnOverlapLeave(Volume own, Volume other) => Fade(other.Object, 1);

    void Fade(SceneObject thing, float alpha)
    {
        if (thing.Layer == RaceLayer.Player && thing.Name == "PropTrigger") m_aiPlayer.SetMeshRendererAlpha(alpha);
    }
}

/// <summary>Cars turn see-through while a rival is in them.</summary>
public sealed class AITrigger : RivalTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer == RaceLayer.Scenery) other.Object.Get<AniBase>()?.InTriggerRenderer();
    }

    protected override void OnOverlapLeave(Volume own, Volume other)
    {
        if (other.Object.Layer == RaceLayer.Scenery) other.Object.Get<AniBase>()?.OutTriggerRenderer();
    }
}
