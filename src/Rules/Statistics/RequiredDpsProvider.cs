namespace Brightloom.Vantra.Battle.Rules.Statistics;

/// <summary>
/// How hard the hero is pressed: the damage a second that he would have to deal so that none of those who run after him
/// reaches him.
/// </summary>
public sealed class RequiredDpsProvider(World world)
{
    private readonly Query chasers = world.With<EnemyTag, ChasePlayer>().With<HitPoints, MoveSpeed, LocalTransform>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    /// <summary>As it is at this moment.</summary>
    public float GetCurrentRequiredDps()
    {
        float total = 0;
        if (players.Count > 0)
        {
            Vector2 player = players.Single().Position;
            foreach (EntityRow chaser in chasers)
            {
                // Nobody can be stopped any more who is there.
                float distance = Vector2.Distance(transforms[chaser].Point, player);
                total += distance > 0 ? Math.Max(0, healths[chaser].Value) * speeds[chaser].CurrentValue / distance : 0;
            }
        }

        return total;
    }
}
