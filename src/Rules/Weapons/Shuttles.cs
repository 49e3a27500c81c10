namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>
/// In place of a <see cref="Muzzle"/>: the shots begin around the weapon, cross in its middle and bounce for as long as they
/// last inside a room that stays where it was when they were released.
/// </summary>
public struct Shuttles
{
    public int Count;

    public Vector2 Room;

    /// <summary>How far above and below the middle they begin.</summary>
    public float Padding;

    /// <summary>Of one shuttle.</summary>
    public float Radius;

    /// <summary>Where one begins, seen from the middle: two from the right, two from the left, the next four further out.</summary>
    public readonly Vector2 StartOf(int index)
    {
        float side = ((Room.X / 2) - Radius) * (index % 4 < 2 ? 1 : -1);
        return new Vector2(side, Padding * (1 + (index / 4)) * (index % 2 == 0 ? 1 : -1));
    }
}

public sealed class ReleaseShuttlesSystem(World world, StatModifiers modifiers) : EntitySystem(world)
{
    private readonly Query weapons = world.With<Shuttles, ShotTimer, Weapon>().With<Items<Projectile>, WorldTransform>();
    private readonly ShotLauncher launcher = new(world);
    private readonly Components<Shuttles> shuttles = world.Of<Shuttles>();
    private readonly Components<ShotTimer> timers = world.Of<ShotTimer>();
    private readonly Components<Items<Projectile>> projectiles = world.Of<Items<Projectile>>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<Revive> revives = world.Of<Revive>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();

    protected override void OnUpdate()
    {
        if (revives.Count > 0 && revives.Single().IsReviving)
        {
            return;
        }

        foreach (EntityRow weapon in weapons)
        {
            if (timers[weapon].Advance(Delta))
            {
                Release(weapon);
                timers[weapon].CompleteShot(1 + modifiers.Get(ModifierType.Rate), 1 + modifiers.Get(ModifierType.Cooldown));
            }
        }
    }

    private void Release(EntityRow weapon)
    {
        Vector2 middle = places[weapon].Point;
        float size = 1 + modifiers.Get(ModifierType.SkillRange);
        ref Shuttles all = ref shuttles[weapon];
        CommandBuffer commands = beginFrame.CreateBuffer();
        for (int i = 0; i < all.Count; i++)
        {
            Vector2 start = all.StartOf(i);
            Entity shuttle = launcher.Launch(weapon, projectiles[weapon][0], middle + start, -start.Direction(), size, commands);
            commands.Append(shuttle, new BounceRect(all.Room, middle));
        }

    }
}
