/*
 * Turns each kind of drop the hero picks up into its effect, one small class per kind, mostly by
 * passing the amount on to the service that keeps it. DropsHandler takes the first processor whose
 * CanProcess accepts the drop, and the base class casts it and calls the typed Process here. Those
 * marked IDisableOnLevelFinishProcessor are switched off after the last boss; their drops then do
 * nothing, though listeners still hear of them.
 */
namespace Brightloom.Vantra.Battle.Rules.Drops;

public sealed class ExperienceDropProcessor(StageExperience experience, CoreFeatures features)
    : TypedDropProcessor<ExperienceDroppable>, IDisableOnLevelFinishProcessor
{
    /// <summary>What a hindrance leaves of it, as a factor.</summary>
    public float Modifier { get; set; } = 1;

    protected override void Process(ExperienceDroppable drop)
    {
        // While the feature is off the bead is used up all the same, since its entity is already
        // marked for destruction.
        if (features.IsActive(CoreFeature.CollectExp))
        {
            // The product stays a fraction: a Modifier of 0.5 turns a bead of 5 into 2.5.
            experience.Add(Modifier * drop.Experience);
        }
    }
}

public sealed class GoldDropProcessor(PlayerGold gold) : TypedDropProcessor<GoldDroppable>
{
    protected override void Process(GoldDroppable drop) => gold.Add(drop.Amount);
}

/// <summary>The hero's growth outside of runs makes cups of tea better, found or chosen.</summary>
public sealed class HealDropProcessor(World world, HealBoosterValue heal) : TypedDropProcessor<HealDroppable>
{
    /// <summary>
    /// The bonus is added in percentage points, not multiplied: 20 with an Addition of 5 requests
    /// 25.
    /// </summary>
    protected override void Process(HealDroppable drop) =>
        world.Systems.Get<HealPlayerSystem>().Request(drop.PercentToAdd + heal.Addition);
}

public sealed class MagnetDropProcessor(World world) : TypedDropProcessor<MagnetDroppable>
{
    protected override void Process(MagnetDroppable drop)
    {
        Log.Info("[magnet_collected]");
        world.Systems.Get<CollectAllDropsSystem>().Activate();
    }
}

public sealed class BombDropProcessor(World world, IDropTemplates templates) : TypedDropProcessor<BombDroppable>
{
    protected override void Process(BombDroppable drop)
    {
        Log.Info("[bomb_collected]");
        CommandBuffer commands = world.Systems.Get<BeginFrame>().CreateBuffer();
        // The explosion is only recorded here and appears when the buffer is played, at the
        // position the hero has now.
        commands.Add(commands.Create(templates.Explosion), LocalTransform.AtPoint(world.Of<PlayerData>().Single().Position));
    }
}

public sealed class DraftDropProcessor(PlayerDraft drafts) : TypedDropProcessor<DraftDroppable>
{
    protected override void Process(DraftDroppable drop) => drafts.Add(drop.Amount);
}

public sealed class RandomEquipDropProcessor(PlayerRandomEquip equips) : TypedDropProcessor<RandomEquipDroppable>
{
    protected override void Process(RandomEquipDroppable drop) => equips.Add(drop.Amount);
}

public sealed class SkillBoxDropProcessor(WheelOfFortune wheel) : TypedDropProcessor<SkillBoxDroppable>, IDisableOnLevelFinishProcessor
{
    protected override void Process(SkillBoxDroppable drop) => wheel.Process();
}

public sealed class GoldBoxDropProcessor(GoldChest chest) : TypedDropProcessor<GoldBoxDroppable>, IDisableOnLevelFinishProcessor
{
    protected override void Process(GoldBoxDroppable drop) => chest.Process();
}
