namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>Heals the hero by so many percent of his full health, and by his <see cref="AdditionalHeal"/>.</summary>
public sealed class HealPlayerSystem : RequestSystem<float>
{
    private readonly Components<PlayerTag> players;
    private readonly Components<HitPoints> healths;
    private readonly Components<AdditionalHeal> additions;

    public HealPlayerSystem(World world)
        : base(world)
    {
        players = world.Of<PlayerTag>();
        healths = world.Of<HitPoints>();
        additions = world.Of<AdditionalHeal>();
        Require<PlayerTag>();
    }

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
                regeneration.Timer = regeneration.Cooldown;
                healths[players.Only()].Heal(regeneration.Percent);
            }
        }
    }
}

public sealed class ClearFrameHealingSystem(World world) : EntitySystem(world)
{
    private readonly Query all = world.With<HitPoints>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in all)
        {
            healths[row].EndFrameHealing();
        }
    }
}
