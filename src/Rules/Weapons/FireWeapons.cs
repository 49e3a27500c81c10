/*
 * Runs every weapon that has a ShotTimer and a Muzzle, for the player's team and its enemies
 * alike. Each update advances the timer; once a shot is due and the weapon has something to shoot
 * at, Fire sends the fan out through ShotLauncher and Reload restarts the timer. Fire must come
 * first, because it reads the target and ShotsInSalvo, which Reload changes. All new entities are
 * recorded in one command buffer taken from BeginFrame.
 */
namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Lets every weapon whose time has come shoot at its <see cref="Target"/>. The shots appear in the next frame.</summary>
public sealed class FireWeaponsSystem(World world, StatModifiers modifiers) : EntitySystem(
    world,
    world.With<Weapon, ShotTimer, Muzzle>().With<Items<Projectile>, Target>()
        .With<WorldTransform, TeamMarker, EntityRandom>().Without<DestroyEntityTag>(),
    needed: world.With<PlayerData>())
{
    private readonly ShotLauncher launcher = new(world);
    private readonly Components<Weapon> weapons = world.Of<Weapon>();
    private readonly Components<ShotTimer> timers = world.Of<ShotTimer>();
    private readonly Components<Muzzle> muzzles = world.Of<Muzzle>();
    private readonly Components<Items<Projectile>> projectiles = world.Of<Items<Projectile>>();
    private readonly Components<Items<SpawnOnCooldown>> spawns = world.Of<Items<SpawnOnCooldown>>();
    private readonly Components<Target> targets = world.Of<Target>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    /// <summary>
    /// Read for the entity a weapon aims at; the weapon's own place comes from WorldTransform.
    /// </summary>
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<TeamMarker> teams = world.Of<TeamMarker>();
    private readonly Components<EntityRandom> randoms = world.Of<EntityRandom>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<Revive> revives = world.Of<Revive>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();

    protected override void OnUpdate()
    {
        CommandBuffer commands = beginFrame.CreateBuffer();
        bool isReviving = revives.TryGet(players.Only(), out Revive revive) && revive.IsReviving;
        foreach (EntityRow weapon in Entities)
        {
            bool isHeros = teams[weapon].TeamId == TeamId.Player;
            if (isHeros && isReviving)
            {
                // Who comes back to life doesn't shoot, and his weapons don't reload.
                continue;
            }

            // Advance stands first so that time passes even while there is nothing to shoot at.
            // The timer then stays due, and the shot leaves in the first update in which the aim
            // test passes.
            if (timers[weapon].Advance(Delta) && (isHeros ? IsAimed(weapon) : IsInReach(weapon)))
            {
                Fire(weapon, isHeros, commands);
                Reload(weapon, isHeros, commands);
            }
        }
    }

    private void Fire(EntityRow weapon, bool isHeros, CommandBuffer commands)
    {
        ref Muzzle muzzle = ref muzzles[weapon];
        ref Rng rng = ref randoms[weapon].Value;
        // ShotsInSalvo is still 0 at the first shot: with FirstStep -0.2 and Step 0.1, a salvo of
        // three leaves at -0.2, -0.1 and 0 from the aim.
        Vector2 aim = DirectionOf(weapon).Turned(muzzle.FirstStep + (muzzle.Step * timers[weapon].ShotsInSalvo));
        Vector2 place = muzzle.IsAtTarget && PlaceOfTarget(weapon) is { } target ? target : places[weapon].Point;
        float size = isHeros ? 1 + modifiers.Get(ModifierType.SkillRange) : 1;
        int count = muzzle.LeastOfFan is { } least ? rng.NextInt(least, muzzle.Fan + 1) : muzzle.Fan;
        // Picks the middle of the fan. Fan 5 and count 3 give first 1, so i runs from 1 to 3 and
        // the offsets are -1, 0 and 1 times Scatter. With count 2 the division rounds down, giving
        // -1 and 0.
        int first = (muzzle.Fan - count) / 2;
        for (int i = first; i < first + count; i++)
        {
            float astray = muzzle.Spread == 0 ? 0 : (rng.NextFloat() - 0.5f) * muzzle.Spread;
            float offset = (i - ((muzzle.Fan - 1) / 2f)) * muzzle.Scatter;
            Vector2 direction = aim.Turned(offset + astray);
            launcher.Launch(weapon, Next(weapon), place + (direction * muzzle.Distance), direction, size, commands);
        }

        if (muzzle.HasExtraShot)
        {
            // Starts at the place itself, without muzzle.Distance, and uses up a turn in the
            // projectile list like the others.
            launcher.Launch(weapon, Next(weapon), place, aim, size, commands);
        }
    }

    /// <summary>The next shot finds a target of its own.</summary>
    private void Reload(EntityRow weapon, bool isHeros, CommandBuffer commands)
    {
        // Entity and Point are cleared after every shot, also within a salvo; a fixed Direction
        // stays, so such a weapon needs no new target.
        targets[weapon] = new Target { Direction = targets[weapon].Direction };
        ref ShotTimer timer = ref timers[weapon];
        // Kept from before CompleteShot, to tell below whether this shot ended a salvo.
        int salvos = timer.Salvos;
        if (isHeros)
        {
            float cooldown = weapons[weapon].IsMain ? modifiers.GetForMainWeapon(ModifierType.Cooldown) : modifiers.Get(ModifierType.Cooldown);
            timer.CompleteShot(1 + modifiers.Get(ModifierType.Rate), 1 + cooldown);
        }
        else
        {
            timer.CompleteShot(rateFactor: 1, cooldownFactor: 1);
        }

        if (spawns.Has(weapon))
        {
            foreach (SpawnOnCooldown spawn in spawns[weapon])
            {
                // Without the comparison with the old count, every shot inside a salvo would spawn
                // again while Salvos stays at a multiple of Every, 0 included.
                if (spawn.CountsShots ? timer.Shots % spawn.Every == 0 : timer.Salvos > salvos && timer.Salvos % spawn.Every == 0)
                {
                    Entity spawned = commands.Create(spawn.Template);
                    commands.Add(spawned, LocalTransform.AtPoint(places[weapon].Point));
                }
            }
        }
    }

    /// <summary>What strikes at a target waits until there is one.</summary>
    private bool IsAimed(EntityRow weapon) => !muzzles[weapon].IsAtTarget || PlaceOfTarget(weapon) is not null;

    /// <summary>Enemies wait with their shots until the hero comes near.</summary>
    private bool IsInReach(EntityRow weapon) => float.IsPositiveInfinity(timers[weapon].Cooldown)
        || targets[weapon].Direction != Vector2.Zero
        || (PlaceOfTarget(weapon) is { } place && weapons[weapon].Reaches(Vector2.DistanceSquared(places[weapon].Point, place)));

    /// <summary>
    /// Falls back to the right when there is no target or it stands exactly on the weapon, since a
    /// zero vector has no direction.
    /// </summary>
    private Vector2 DirectionOf(EntityRow weapon)
    {
        ref Target target = ref targets[weapon];
        Vector2 direction = target.Direction != Vector2.Zero ? target.Direction
            : PlaceOfTarget(weapon) is { } place ? place - places[weapon].Point
            : Vector2.Zero;
        return direction == Vector2.Zero ? Vector2.UnitX : direction.Direction();
    }

    /// <summary>
    /// The entity's present place wins over the stored Point. Null means neither exists, which is
    /// what IsAimed and IsInReach wait on.
    /// </summary>
    private Vector2? PlaceOfTarget(EntityRow weapon) =>
        transforms.TryGet(targets[weapon].Entity, out LocalTransform transform) ? transform.Point : targets[weapon].Point;

    /// <summary>
    /// Hands out the current projectile and moves the index on, so three projectiles go 0, 1, 2, 0.
    /// The index lives in the Muzzle and carries over between salvos. The list must not be empty.
    /// </summary>
    private ref Projectile Next(EntityRow weapon)
    {
        Items<Projectile> all = projectiles[weapon];
        ref int next = ref muzzles[weapon].NextProjectile;
        ref Projectile projectile = ref all[next];
        next = (next + 1) % all.Count;
        return ref projectile;
    }
}

/// <summary>An item on a weapon: what appears where it stands whenever it has fired so many times.</summary>
public struct SpawnOnCooldown
{
    public Template Template;

    /// <summary>
    /// Must not be 0, as it divides the count; 3 means at the third, sixth, ninth and so on.
    /// </summary>
    public int Every;

    /// <summary>Counts shots instead of salvos.</summary>
    public bool CountsShots;
}
