namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Brings an enemy back that the hero has left behind. An enemy without it may stay behind.</summary>
public struct Respawn
{
    public RespawnType Type;

    /// <summary>Size of the rectangle around the hero that it must leave; zero for a circle or the stage's <see cref="SafeArea"/>.</summary>
    public Vector2 Rect;

    /// <summary>Radius of such a circle, or 0.</summary>
    public float Radius;

    /// <summary>Seconds between two returns.</summary>
    public float DelayBetweenRespawns;

    /// <summary>Seconds until it may return again.</summary>
    public float Timer;
}

/// <summary>What happens to an enemy that the hero has left behind.</summary>
public enum RespawnType
{
    /// <summary>Nothing; who isn't to come back needs no <see cref="Respawn"/>.</summary>
    DoNotRespawn,

    /// <summary>It vanishes, and its wave sends another one; who came without a wave is gone for good.</summary>
    Quick,

    /// <summary>It comes from ahead: mirrored in each direction in which it fell behind.</summary>
    Symmetric,

    /// <summary>It comes from exactly the other side.</summary>
    SymmetricCenter,
}

/// <summary>Removed because the hero left it behind: its wave replaces it instead of counting a death.</summary>
public struct QuickRespawn;

public sealed class RespawnSystem(World world, SafeArea safeArea) : EntitySystem(
    world,
    world.With<Respawn, EnemyTag, LocalTransform>().Without<BossTag, DestroyEntityTag>(),
    needed: world.With<PlayerData>())
{
    private readonly Components<Respawn> respawns = world.Of<Respawn>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<StageBoundariesData> boundaries = world.Of<StageBoundariesData>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        Vector2 player = players.Single().Position;
        foreach (EntityRow enemy in Entities)
        {
            ref Respawn respawn = ref respawns[enemy];
            respawn.Timer -= Delta;
            Vector2 way = transforms[enemy].Point - player;
            if (respawn.Timer > 0 || IsNear(respawn, way))
            {
                continue;
            }

            if (respawn.Type == RespawnType.Quick)
            {
                Replace(enemy);
                continue;
            }

            // A circle has no sides.
            bool isMirrored = respawn.Type == RespawnType.Symmetric && !IsRound(respawn);
            Vector2 point = player + (isMirrored ? Mirror(way, HalfRect(respawn)) : -way);
            transforms[enemy].Point = boundaries.Count > 0 ? boundaries.Single().Clamp(point) : point;
            respawn.Timer = respawn.DelayBetweenRespawns;
        }
    }

    private static bool IsRound(in Respawn respawn) => respawn.Radius > 0 && respawn.Rect == Vector2.Zero;

    private static Vector2 Mirror(Vector2 way, Vector2 half) => new(
        Math.Abs(way.X) > half.X ? -way.X : way.X,
        Math.Abs(way.Y) > half.Y ? -way.Y : way.Y);

    private void Replace(Entity enemy)
    {
        // Nobody beat it, so nobody is rewarded.
        CommandBuffer commands = endSimulation.CreateBuffer();
        commands.Add(enemy, default(QuickRespawn));
        commands.Add(enemy, new DestroyEntityTag { SkipAnimation = true, DoNotProduceDrops = true });
    }

    private bool IsNear(in Respawn respawn, Vector2 way)
    {
        if (IsRound(respawn))
        {
            return way.LengthSquared() < respawn.Radius * respawn.Radius;
        }

        Vector2 half = HalfRect(respawn);
        return Math.Abs(way.X) < half.X && Math.Abs(way.Y) < half.Y;
    }

    private Vector2 HalfRect(in Respawn respawn) => (respawn.Rect == Vector2.Zero ? safeArea.Size : respawn.Rect) / 2;
}
