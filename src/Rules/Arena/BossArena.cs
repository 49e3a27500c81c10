namespace Brightloom.Vantra.Battle.Rules.Arena;

/// <summary>An arena that is to be closed.</summary>
/// <param name="Creep">Who is fought there, and perhaps still to come.</param>
/// <param name="AttackModifier">That of the wave: its wall hurts as its enemies do.</param>
public readonly record struct BoundariesSpawnData(BoundariesWavesConfig.Record Wall, string Creep, float AttackModifier);

/// <summary>On a boss: what touching the walls of his arena costs. What it leaves out stays as it is with others.</summary>
/// <param name="DamagePeriod">Seconds between two wounds.</param>
public readonly record struct BoundaryParameters(float? DamagePeriod, float? DamageMultiplier);

/// <summary>A piece of the wall around a boss fight.</summary>
public struct BossBoundariesTag;

/// <summary>Closes the arena of a boss fight around the hero. There is one at a time: it takes the place of an older one.</summary>
public sealed class InstantiateBoundariesSystem(World world, IEnemyBasicParametersProvider values, IReadOnlyList<ISpawnables> spawnables)
    : RequestSystem<BoundariesSpawnData>(world, needed: world.With<PlayerData>())
{
    /// <summary>By how much the free ground is smaller than the wall.</summary>
    private const float Margin = 1;

    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<DamageAmount> damages = world.Of<DamageAmount>();
    private readonly Components<SkipDamageWeapon> pauses = world.Of<SkipDamageWeapon>();
    private readonly Query old = world.WithAny<BossBoundariesTag, BoundariesBounce>();

    protected override void Fulfil(in BoundariesSpawnData request)
    {
        BoundariesWavesConfig.Record wall = request.Wall;
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow part in old)
        {
            commands.Destroy(part);
        }

        commands.Play();
        Vector2 center = new Vector2(wall.X, wall.Y) + (players.Single().Position * new Vector2(wall.SyncX, wall.SyncY));
        World.Create(new Template("BoundariesBounce").With<KillWithBoss>().With(new BoundariesBounce
        {
            Position = center,
            Radius = wall.Radius - Margin,
            Size = wall.ShapeType == BoundariesWavesConfig.Shape.Rectangle ? new Vector2(wall.Width - Margin, wall.Height - Margin) : default,
        }));

        Template piece = spawnables.Get(wall.BoundaryType);
        float attack = values.Get(wall.BoundaryType).Attack * request.AttackModifier;
        spawnables.Get(request.Creep).TryGet(out BoundaryParameters own);
        foreach (Vector2 place in wall.PlacePieces())
        {
            Entity part = World.Create(piece);
            World.Add(part, LocalTransform.AtPoint(center + place));
            damages[part].BaseValue = attack;
            damages[part].Multiplier = own.DamageMultiplier ?? damages[part].Multiplier;
            pauses[part].Delay = own.DamagePeriod ?? pauses[part].Delay;
        }
    }
}

/// <summary>On a flying thing that turns back at the wall around a boss fight.</summary>
public struct BounceFromBossBoundariesTag;

public sealed class BounceFromBossBoundariesSystem(World world) : EntitySystem(
    world, world.With<BounceFromBossBoundariesTag, MoveInDirection, LocalTransform>(), needed: world.With<BoundariesBounce>())
{
    private readonly Components<BoundariesBounce> arenas = world.Of<BoundariesBounce>();
    private readonly Components<MoveInDirection> directions = world.Of<MoveInDirection>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        BoundariesBounce arena = arenas.Single();
        foreach (EntityRow mover in Entities)
        {
            Vector2 point = transforms[mover].Point;
            Vector2 inwards = (arena.Clamp(point) - point).Direction();
            Vector2 direction = directions[mover].TargetDirection;
            if (Vector2.Dot(direction, inwards) < 0)
            {
                directions[mover].Bounce(Vector2.Reflect(direction, inwards));
            }
        }
    }
}
