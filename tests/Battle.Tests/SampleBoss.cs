/*
 * Sends a single boss into a running battle by building his wave by hand, handing it its services
 * and starting it.
 */
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Tests;

/// <summary>Lets a boss come as he does in a night, above the hero.</summary>
internal static class SampleBoss
{
    public static void Send(Container services, string name, float health = 1, float attack = 1)
    {
        var parameters = new WaveParameters
        {
            Id = 1,
            Number = 1,
            SpawnableId = name,
            Overrides = new EnemyOverrides(health, 1, attack, 1),
            SpawnFrequencyOptions = new SpawnFrequencyOptions(default, 0, MinAmount: 0, MaxAmount: 2, GroupSize: 1, Period: float.MaxValue),
        };
        var boss = new BossWaveBehaviour(new StageCompoundConfig(), parameters)
        {
            PresetSpawnZone = new PointSpawnZonesOptions { SyncX = true, SyncY = true, Points = [new SpawnPoint(new(0, 6), default)] },
        };
        // The wave wasn't made by the container, so its services must be injected before Start.
        // The drops are set up first too, under the wave's number 1 and the boss's name.
        services.Inject(boss);
        services.Resolve<ISpawnDropService>().Setup([new WaveExpInfo(1, name, 0, 0, 0, 1, DropChance: 1, CreepsTotalCount: 1)]);
        boss.Start();
    }
}
