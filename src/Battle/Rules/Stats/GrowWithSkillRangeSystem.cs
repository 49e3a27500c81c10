/*
 * Sets the scale of each entity with GrowsWithSkillRange anew in every update, so a changed
 * SkillRange total also reaches those already in the battle.
 */
namespace Brightloom.Vantra.Battle.Rules.Stats;

public sealed class GrowWithSkillRangeSystem(World world, StatModifiers modifiers) : EntitySystem(world)
{
    private readonly Query growing = world.With<GrowsWithSkillRange, LocalTransform>();
    private readonly Components<GrowsWithSkillRange> sizes = world.Of<GrowsWithSkillRange>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        float factor = 1 + modifiers.Get(ModifierType.SkillRange);
        foreach (EntityRow row in growing)
        {
            // Starts from InitialScale so that updates don't compound: 2 with a range of 0.25
            // stays 2.5.
            transforms[row].Scale = sizes[row].InitialScale * factor;
        }
    }
}
