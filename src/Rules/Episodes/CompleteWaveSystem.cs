namespace Brightloom.Vantra.Battle.Rules.Episodes;

/// <param name="DespawnPeriod">Those of its enemies that are out of sight vanish, one in so many seconds; 0 lets them stay.</param>
public readonly record struct CompletedWave(int Id, float DespawnPeriod);

/// <summary>Ends the spawners of waves that are over.</summary>
public sealed class CompleteWaveSystem(World world) : RequestSystem<CompletedWave>(world)
{
    private readonly Query all = world.With<Spawner>();
    private readonly Components<Spawner> spawners = world.Of<Spawner>();
    private readonly Components<Items<WaveData>> stages = world.Of<Items<WaveData>>();

    protected override void Fulfil(in CompletedWave wave)
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow spawner in all)
        {
            if (spawners[spawner].Id == wave.Id)
            {
                commands.Destroy(spawner);
            }
        }

        commands.Play();
        if (wave.DespawnPeriod > 0 && stages.Count > 0)
        {
            foreach (ref WaveData data in stages.Single())
            {
                if (data.WaveId == wave.Id)
                {
                    data.IsDespawning = true;
                    data.DespawnPeriod = wave.DespawnPeriod;
                }
            }
        }
    }
}
