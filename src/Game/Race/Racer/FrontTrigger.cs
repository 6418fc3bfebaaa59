namespace FiveLanes.Game;

/// <summary>Before the racer: crashes.</summary>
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
