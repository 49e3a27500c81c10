namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>What a wave asks for when it begins.</summary>
/// <param name="SpawnableId">What to send: mostly the wave's own, but a boss is preceded by his marker.</param>
/// <param name="CreepsAmount">Of the whole wave, to be shared among the zones.</param>
/// <param name="Respawn">How those left behind come back; null for not at all.</param>
public readonly record struct InstantiateArgs(
    WaveParameters Wave,
    string SpawnableId,
    SpawnZonesOptions Zones,
    SpawnDistributionOptions Distribution,
    float CreepsAmount,
    Respawn? Respawn);

/// <summary>Gives a wave that begins its <see cref="Spawner"/>.</summary>
public sealed class InstantiateSpawnerSystem(
    World world,
    BattleRandom random,
    ICreepsConfig creeps,
    IEnemyBasicParametersProvider values,
    IReadOnlyList<ISpawnables> spawnables) : RequestSystem<InstantiateArgs>(world)
{
    protected override void Fulfil(in InstantiateArgs request)
    {
        Rng rng = random.Next();
        (WaveParameters wave, string id, SpawnZonesOptions zones, _, _, _) = request;
        SpawnFrequencyOptions rhythm = wave.SpawnFrequencyOptions;
        if (rhythm.QuantityType == SpawnQuantityType.OneProbabilityPerAllPoints && rng.NextFloat() >= rhythm.PointSpawnProbability)
        {
            return;
        }

        Template template = Find(id);
        bool isEnemy = template.TryGet<EnemyTag>(out _);
        World.Add(World.Create(), new Spawner
        {
            Wave = wave,
            Spawnable = template,
            IsEnemy = isEnemy,
            IsBoss = template.TryGet<BossTag>(out _),
            IgnoresBoundaries = template.TryGet<IgnoreStageBoundariesTag>(out _),
            IgnoresGrid = creeps.IgnoresGrid(id),
            Bounds = creeps.GetBoundsFor(id),
            EnemyData = isEnemy ? new EnemyData { Values = values.Get(id), Overrides = wave.Overrides } : default,
            Zones = zones,
            Quotas = request.Distribution.GetQuotas(zones.Zones.Length, request.CreepsAmount),
            Respawn = request.Respawn,
            Rng = rng,
        });
    }

    private Template Find(string id)
    {
        foreach (ISpawnables some in spawnables)
        {
            if (some.Find(id) is { } template)
            {
                return template;
            }
        }

        throw new ArgumentException($"A wave can't send \"{id}\": nothing in the battle has this name.");
    }
}
