namespace Brightloom.Vantra.Battle.Rules.Bosses;

/// <param name="Position">Nothing without a boss.</param>
public readonly record struct BossOnStageData(bool IsExist, Vector2 Position);

/// <summary>Knows whether a boss stands in the arena, and where. A fight begins before and ends with his last: see <see cref="BossInfoProvider"/>.</summary>
public sealed class BossOnStage(World world)
{
    private readonly Query bosses = world.With<BossTag, LocalTransform>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    /// <summary>Of several the one who came first.</summary>
    public BossOnStageData GetBossOnStage()
    {
        foreach (EntityRow boss in bosses)
        {
            return new BossOnStageData(true, transforms[boss].Point);
        }

        return default;
    }
}
