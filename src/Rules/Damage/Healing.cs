namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>Heals the hero by so many percent of his full health, and by his <see cref="AdditionalHeal"/>.</summary>
public sealed class HealPlayerSystem(World world) : RequestSystem<float>(world, needed: world.With<PlayerTag>())
{
    private readonly Components<PlayerTag> players = world.Of<PlayerTag>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<AdditionalHeal> additions = world.Of<AdditionalHeal>();

    protected override void Fulfil(in float request)
    {
        Entity hero = players.Only();
        additions.TryGet(hero, out AdditionalHeal addition);
        healths[hero].Heal(request, addition.Value);
    }
}

/// <summary>Points that the hero's growth adds to all that heals him at once.</summary>
public struct AdditionalHeal
{
    public float Value;
}

/// <summary>Heals the hero again and again, beginning at once.</summary>
public struct Regeneration
{
    /// <summary>Seconds between two times.</summary>
    public float Cooldown;

    /// <summary>Of his full health.</summary>
    public float Percent;

    /// <summary>Seconds until the next time.</summary>
    public float Timer;
}

public sealed class RegenerationSystem(World world)
    : EntitySystem(world, world.With<Regeneration>().Without<DestroyEntityTag>(), needed: world.With<PlayerTag>())
{
    private readonly Components<Regeneration> regenerations = world.Of<Regeneration>();
    private readonly Components<PlayerTag> players = world.Of<PlayerTag>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();

    protected override void OnUpdate()
    {
        foreach (EntityRow source in Entities)
        {
            ref Regeneration regeneration = ref regenerations[source];
            regeneration.Timer -= Delta;
            if (regeneration.Timer <= 0)
            {
                regeneration.Timer = regeneration.Cooldown;
                healths[players.Only()].Heal(regeneration.Percent);
            }
        }
    }
}

public sealed class ClearFrameHealingSystem(World world) : EntitySystem(world, world.With<HitPoints>())
{
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            healths[row].EndFrameHealing();
        }
    }
}
