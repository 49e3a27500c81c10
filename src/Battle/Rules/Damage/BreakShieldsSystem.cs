/*
 * Watches all shields and clears up after the destroyed ones. OnUpdate either counts a spent
 * shield down or calls Break, which only records its changes in a buffer of EndSimulation. That
 * comes later in the frame, before DeathSystems, and CleanUpSystems end the frame.
 */
namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>Lets spent shields run out and takes away the broken ones with all that hangs on them.</summary>
public sealed class BreakShieldsSystem : EntitySystem
{
    private readonly Query shielded;
    private readonly Query named;
    private readonly Components<Shield> shields;
    private readonly Components<DestroyWithShield> names;
    private readonly Components<Items<DestroysWithShield>> companions;
    private readonly EndSimulation endSimulation;

    public BreakShieldsSystem(World world)
        : base(world)
    {
        shielded = world.With<Shield>();
        named = world.With<DestroyWithShield>();
        shields = world.Of<Shield>();
        names = world.Of<DestroyWithShield>();
        companions = world.Of<Items<DestroysWithShield>>();
        endSimulation = world.Systems.Get<EndSimulation>();
        Require(shielded);
    }

    protected override void OnUpdate()
    {
        foreach (EntityRow owner in shielded)
        {
            ref Shield shield = ref shields[owner];
            // Asked before the countdown, so a shield whose time runs out below is broken in the
            // next update at the earliest.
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

        // Without a name, only the companions listed on the owner go with the shield.
        if (name is null)
        {
            return;
        }

        // The match goes by name alone, not by owner, so it reaches every entity that bears this
        // name.
        foreach (EntityRow entity in named)
        {
            if (names[entity].Name == name)
            {
                commands.Add(entity, default(DestroyEntityTag));
            }
        }
    }
}
