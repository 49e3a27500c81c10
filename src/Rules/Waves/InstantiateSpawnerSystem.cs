/*
 * Turns a request to start a wave into an entity with a Spawner, which SpawnEnemiesSystem then
 * works off frame by frame. What stays the same for the whole wave is looked up once here:
 * template, boss flags, enemy values and quotas.
 */
namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Gives a wave that starts its <see cref="Spawner"/>.</summary>
public sealed class InstantiateSpawnerSystem(
    World world, BattleRandom random, IEnemyBasicParametersProvider values, IReadOnlyList<ISpawnables> spawnables)
    : RequestSystem<InstantiateArgs>(world)
{
    protected override void Fulfil(in InstantiateArgs request)
    {
        Rng rng = random.Next();
        SpawnFrequencyOptions rhythm = request.Options;
        // One draw decides for the whole wave: with 0.3, a draw of 0.3 or more means that no
        // spawner is made.
        if (rhythm.QuantityType == SpawnQuantityType.OneProbabilityPerAllPoints && rng.NextFloat() >= rhythm.PointSpawnProbability)
        {
            return;
        }

        string id = request.Properties.Id;
        Template template = spawnables.Get(id);
        // Time starts below zero, so a delay of 3 reaches zero after 3 seconds of Delta.
        World.Add(World.Create(), new Spawner
        {
            Args = request,
            Spawnable = template,
            IsBoss = template.TryGet<BossTag>(out _),
            IsBossMarker = template.TryGet<BossMarker>(out _),
            IgnoresBoundaries = template.TryGet<IgnoreStageBoundariesTag>(out _),
            EnemyData = template.TryGet<MoveSpeed>(out _)
                ? new EnemyData { Values = values.Get(id), Overrides = request.Properties.Overrides }
                : null,
            Quotas = request.SpawnDistributionOptions.GetQuotas(request.SpawnZonesOptions.ZoneAmount, request.CreepsAmount),
            Rng = rng,
            Time = -request.Delay,
        });
    }
}
