/*
 * Counts down the Timer of each Regeneration whose entity isn't marked for destruction, and heals
 * the hero by its Percent when that runs out. Several sources tick and heal independently.
 */
namespace Brightloom.Vantra.Battle.Rules.Skills;

public sealed class RegenerationSystem : EntitySystem
{
    private readonly Query sources;
    private readonly Components<Regeneration> regenerations;
    private readonly Components<PlayerTag> players;
    private readonly Components<HitPoints> healths;

    public RegenerationSystem(World world)
        : base(world)
    {
        sources = world.With<Regeneration>().Without<DestroyEntityTag>();
        regenerations = world.Of<Regeneration>();
        players = world.Of<PlayerTag>();
        healths = world.Of<HitPoints>();
        Require<PlayerTag>();
    }

    protected override void OnUpdate()
    {
        foreach (EntityRow source in sources)
        {
            ref Regeneration regeneration = ref regenerations[source];
            regeneration.Timer -= Delta;
            if (regeneration.Timer <= 0)
            {
                // Starts again from the full Cooldown, not from the overshoot: with a Cooldown of
                // 5, a Timer at -0.02 becomes 5, not 4.98.
                regeneration.Timer = regeneration.Cooldown;
                healths[players.Only()].Heal(regeneration.Percent);
            }
        }
    }
}
