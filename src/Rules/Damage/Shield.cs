namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>Takes whole hits in place of its entity's health.</summary>
public struct Shield
{
    /// <summary>Hits it can still take.</summary>
    public int Hits;

    /// <summary>Off: it holds for as long as its entity lives.</summary>
    public bool CanBeDestroyed;

    /// <summary>Seconds for which it goes on protecting after the last of its hits.</summary>
    public float TimeBeforeDestruction;

    /// <summary>Whoever ends with a shield of this name does so when this one breaks; see <see cref="DestroyWithShield"/>.</summary>
    public string? Name;

    /// <summary>Hits it has taken so far.</summary>
    public int Taken { get; private set; }

    public static Shield Eternal => default;

    public readonly bool IsSpent => CanBeDestroyed && Hits < 1;

    public readonly bool IsDestroyed => IsSpent && TimeBeforeDestruction <= 0;

    /// <param name="immunity">Seconds of protection after the last hit.</param>
    public static Shield Against(int hits, float immunity = 0) =>
        new() { Hits = hits, CanBeDestroyed = true, TimeBeforeDestruction = immunity };

    /// <summary>Protects for some seconds, however many hits there are.</summary>
    public static Shield For(float seconds) => Against(hits: 0, seconds);

    /// <summary>True if it takes the hit.</summary>
    public bool Absorb()
    {
        if (IsDestroyed)
        {
            return false;
        }

        Taken++;

        // Never below zero: shields that last for a time may be hit in every frame.
        Hits = CanBeDestroyed && Hits > 0 ? Hits - 1 : Hits;
        return true;
    }
}

/// <summary>Ends when any <see cref="Shield"/> of this name breaks.</summary>
public struct DestroyWithShield
{
    public string Name;
}

/// <summary>An item on the owner of a <see cref="Shield"/>: whom the shield takes along when it breaks.</summary>
public struct DestroysWithShield : IHoldsEntities
{
    public Entity Entity;

    public void Remap(TemplateCopies copies) => Entity = copies[Entity];
}

/// <summary>Lets spent shields run out and takes away the broken ones with all that hangs on them.</summary>
public sealed class BreakShieldsSystem(World world) : EntitySystem(world, world.With<Shield>())
{
    private readonly Query named = world.With<DestroyWithShield>();
    private readonly Components<Shield> shields = world.Of<Shield>();
    private readonly Components<DestroyWithShield> names = world.Of<DestroyWithShield>();
    private readonly Components<Items<DestroysWithShield>> companions = world.Of<Items<DestroysWithShield>>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        foreach (EntityRow owner in Entities)
        {
            ref Shield shield = ref shields[owner];
            if (shield.IsDestroyed)
            {
                Break(owner, shield.Name);
            }
            else if (shield.IsSpent)
            {
                shield.TimeBeforeDestruction -= Delta;
            }
        }
    }

    private void Break(Entity owner, string? name)
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        commands.Remove<Shield>(owner);
        if (companions.Has(owner))
        {
            foreach (DestroysWithShield companion in companions[owner])
            {
                commands.Add(companion.Entity, default(DestroyEntityTag));
            }

            commands.Remove<Items<DestroysWithShield>>(owner);
        }

        if (name is null)
        {
            return;
        }

        foreach (EntityRow entity in named)
        {
            if (names[entity].Name == name)
            {
                commands.Add(entity, default(DestroyEntityTag));
            }
        }
    }
}
