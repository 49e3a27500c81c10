/*
 * Thins out waves that are despawning, at most one enemy per wave and frame. OnUpdate runs each
 * such wave's timer down, then TryRemoveOne seeks an enemy of that wave out of sight. It only
 * records a DestroyEntityTag in the EndSimulation buffer, and the query skips enemies that carry
 * this tag.
 */
namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Lets those left of waves that are over vanish one by one, where nobody sees it.</summary>
public sealed class DespawnEnemiesSystem(World world, SeenArea seen)
    : EntitySystem(world, world.With<Items<WaveData>>(), needed: world.With<PlayerTag>())
{
    /// <summary>How far from their middle even great enemies are still seen.</summary>
    private const float Girth = 2;

    private readonly Query enemies = world.With<WaveId, EnemyTag, LocalTransform>().Without<BossTag, DestroyEntityTag>();
    private readonly Components<WaveId> ids = world.Of<WaveId>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Items<WaveData>> stages = world.Of<Items<WaveData>>();
    private readonly EndSimulation endSimulation = world.Systems.Get<EndSimulation>();

    protected override void OnUpdate()
    {
        foreach (ref WaveData wave in stages.Single())
        {
            if (wave.IsDespawning)
            {
                wave.DespawnTimer -= Delta;
                if (wave.DespawnTimer <= 0 && TryRemoveOne(wave.WaveId))
                {
                    // Only a removal restarts the timer, so while all are in sight the search
                    // repeats each frame.
                    wave.DespawnTimer = wave.DespawnPeriod;
                }
            }
        }
    }

    private bool TryRemoveOne(int wave)
    {
        Vector2 half = (seen.Size / 2) + new Vector2(Girth);
        Vector2 middle = seen.Middle;
        foreach (EntityRow enemy in enemies)
        {
            Vector2 way = Vector2.Abs(transforms[enemy].Point - middle);
            // EnemyTypeId holds the wave's id, as SpawnEnemiesSystem writes it. Being out on one
            // axis is enough: a seen area of 20 by 10 gives 12 by 7, so 12 to the side will do.
            if (ids[enemy].EnemyTypeId == wave && (way.X >= half.X || way.Y >= half.Y))
            {
                endSimulation.CreateBuffer().Add(enemy, new DestroyEntityTag { SkipAnimation = true, DoNotProduceDrops = true });
                return true;
            }
        }

        return false;
    }
}
