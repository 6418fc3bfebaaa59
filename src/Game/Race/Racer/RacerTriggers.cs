namespace FiveLanes.Game;

// What a racer does when one of its volumes touches something, see SEHCharacterCollider.

/// <summary>Sits on a volume whose parent is the racer.</summary>
public abstract class RacerTrigger : Component
{
    SEHCharacter? racer;

    /// <summary>
    /// Looked up at the first contact, because opponents are made from the player's template and get their own class later.
    /// </summary>
    protected SEHCharacter Racer => racer ??= Object.Parent!.Get<SEHCharacter>()!;
}

public sealed class FrontTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        var thing = other.Object;
        if (thing.Layer == RaceLayer.Obstacle)
        {
            Racer.Die(EDieType.Stop);
            // The volume stands three levels below the thing itself.
            thing.Parent?.Parent?.Parent?.SetActive(false);
        }
        else if (thing.Layer == RaceLayer.Scenery && thing.Get<ItemBase>() is { } item)
        {
            // The player's shield counts for opponents too.
            var skill = SEHCharacterManager.Instance.pPlayer?.pCharacterSkill;
            if (skill != null && (skill.GetSkill() & RoleSkills.Invincible) != 0) item.FlyRecycleParent();
            else
            {
                Racer.Die(EDieType.Stop);
                item.RecycleParent();
            }
        }
    }
}

public sealed class LeftSideTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer == RaceLayer.Obstacle) Racer.Faint(new(-1, 2, 0));
    }
}

public sealed class RightSideTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other)
    {
        if (other.Object.Layer == RaceLayer.Obstacle) Racer.Faint(new(1, 2, 0));
    }
}

/// <summary>The feet: ground, boost strips and slow strips.</summary>
public sealed class GroundTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other) => Touch(other.Object, true);

    protected override void OnOverlapStay(Volume own, Volume other)
    {
        if (other.Object.Layer == Mover.Ground) Racer.SetGround(true);
    }

    protected override void OnOverlapLeave(Volume own, Volume other) => Touch(other.Object, false);

    void Touch(SceneObject thing, bool on)
    {
        if (thing.Layer == Mover.Ground) Racer.SetGround(on);
        else if (thing.Layer != RaceLayer.Strip) return;
        else if (thing.Tag == "Slow") Racer.SetSlowDownSpeed(on);
        else if (thing.Tag != "Acc") return;
        else if (on) Racer.CallSpeedUp();
        else Racer.ResetSpeedUp();
    }
}

/// <summary>An opponent turns see-through while the player's pickup volume is in it.</summary>
public sealed class AIColPlayerTrigger : RacerTrigger
{
    protected override void OnOverlapEnter(Volume own, Volume other) => Fade(other.Object, 0.3f);
    protected override void OnOverlapLeave(Volume own, Volume other) => Fade(other.Object, 1);

    void Fade(SceneObject thing, float alpha)
    {
        if (thing.Layer == RaceLayer.Player && thing.Name == "PropTrigger") ((SEHAIPlayer)Racer).SetMeshRendererAlpha(alpha);
    }
}

/// <summary>Cars turn see-through while an opponent is in them.</summary>
public sealed class AITrigger : RacerTrigger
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
