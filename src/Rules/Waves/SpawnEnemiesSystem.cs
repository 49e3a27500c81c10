/*
 * Works through all spawners each frame and creates the enemies that their waves are due. For each
 * one, Work first replaces those left behind, then sends batches by the rhythm, then fills up to
 * the minimum. All three go through Send, which keeps to the overall limit and asks SpawnPlaces
 * for a place before Create records the newcomer in the BeginFrame buffer. The wave counts in
 * WaveData are updated here as enemies are sent.
 */
namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Sends as many of each wave as it needs now.</summary>
public sealed class SpawnEnemiesSystem(World world, OverallMaxCreepsProvider limit)
    : EntitySystem(world, world.With<Spawner>(), needed: world.With<PlayerData>())
{
    private readonly SpawnPlaces places = new(world);
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();
    private readonly Components<Spawner> spawners = world.Of<Spawner>();
    private readonly Components<Items<WaveData>> stages = world.Of<Items<WaveData>>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private Items<WaveData> waves = null!;

    protected override void OnUpdate()
    {
        waves = stages.Single();
        // Must come before any spawner's work: it drops the last frame's points and grid, and sets
        // the hero's position that places are measured from.
        places.BeginFrame(players.Single().Position);
        foreach (EntityRow spawner in Entities)
        {
            Work(ref spawners[spawner]);
        }
    }

    private void Work(ref Spawner spawner)
    {
        SpawnFrequencyOptions rhythm = spawner.Args.Options;
        spawner.Time += Delta;

        // Whom the hero left behind comes back at once, whatever the rhythm says.
        waves.UpdateReturnedAmount(spawner.Id, Send(ref spawner, waves.GetQuickRespawnAmount(spawner.Id)));

        // NextBatch moves on only if somebody was sent, so a batch without any room isn't used up,
        // while one that placed 4 of 10 is. Infinity leaves the other quantity types with a single
        // batch.
        while (spawner.IsReadyToSpawn && SendNew(ref spawner, GetBatchSize(spawner)) > 0)
        {
            spawner.NextBatch = rhythm.QuantityType == SpawnQuantityType.FromMinToMaxByChunks ? spawner.Time + rhythm.Period : float.PositiveInfinity;
        }

        // Waits for the first batch, so the minimum can't cut the delay short. At or above the
        // minimum the amount is zero or less, and Send does nothing.
        if (spawner.Sent > 0)
        {
            SendNew(ref spawner, rhythm.MinAmount - waves.GetAmountAlive(spawner.Id));
        }
    }

    private int GetBatchSize(in Spawner spawner)
    {
        SpawnFrequencyOptions rhythm = spawner.Args.Options;
        int alive = waves.GetAmountAlive(spawner.Id);
        // The order of the cases matters. With a minimum of 10, a maximum of 20 and groups of 8,
        // nobody alive gives 10, 11 alive give 8, and 15 alive give 5, as 23 would be too many.
        return rhythm.QuantityType switch
        {
            // Not even his own marker keeps a boss away.
            _ when spawner.MustCome => 1,
            SpawnQuantityType.EveryPointWithProbability => (int)(rhythm.PointSpawnProbability * spawner.Args.SpawnZonesOptions.ZoneAmount),
            SpawnQuantityType.OneProbabilityPerAllPoints => 1,
            _ when alive + rhythm.GroupSize > rhythm.MaxAmount => rhythm.MaxAmount - alive,
            _ => Math.Max(rhythm.MinAmount - alive, rhythm.GroupSize),
        };
    }

    /// <summary>
    /// Counts new enemies only; replacements call Send directly and leave Sent as it is.
    /// </summary>
    private int SendNew(ref Spawner spawner, int amount)
    {
        int sent = Send(ref spawner, amount);
        if (sent > 0)
        {
            waves.UpdateSpawnAmount(spawner.Id, sent, spawner.Args.Properties.CheckOverall);
            spawner.Sent += sent;
        }

        return sent;
    }

    /// <returns>How many found a place. The others can try again in the next frame.</returns>
    private int Send(ref Spawner spawner, int amount)
    {
        if (spawner.Args.Properties.CheckOverall && !spawner.MustCome)
        {
            // With a limit of 100 and 97 alive, a batch of 8 shrinks to 3. Above the limit the
            // amount is negative and the loop below doesn't run.
            amount = Math.Min(amount, limit.CreepsMaxOnSceneLimit - waves.GetOverallAmountAlive());
        }

        int sent = 0;
        while (sent < amount && places.TryFind(ref spawner, out Vector2 place, out SpawnMovement movement))
        {
            Create(spawner, place, movement);
            sent++;
        }

        return sent;
    }

    private void Create(in Spawner spawner, Vector2 place, SpawnMovement movement)
    {
        CommandBuffer commands = beginFrame.CreateBuffer();
        SpawnableProperties properties = spawner.Args.Properties;
        Entity newcomer = commands.Create(spawner.Spawnable);
        commands.Add(newcomer, LocalTransform.AtPoint(place));
        commands.Add(newcomer, new WaveId { Id = spawner.Id, EnemyTypeId = spawner.Id, Number = properties.Number });
        if (spawner.EnemyData is { } values)
        {
            commands.Add(newcomer, values);
            commands.Add(newcomer, default(OverridableTag));
        }

        Vector2 direction = Directions.At(float.DegreesToRadians(movement.Angle));
        // A movement type without a case here adds no component.
        switch (movement.Type)
        {
            case MovementType.ChasePlayer:
                commands.Add(newcomer, default(ChasePlayer));
                break;
            case MovementType.MoveInFixedDirection:
                commands.Add(newcomer, new MoveInDirection { TargetDirection = direction });
                break;
            case MovementType.PushInDirection:
                commands.Add(newcomer, new PushInDirection { TargetDirection = direction });
                break;
        }

        if (spawner.Args.Respawn is { } respawn)
        {
            commands.Add(newcomer, respawn);
        }

        if (properties.Lifetime > 0)
        {
            commands.Add(newcomer, new EntityLifetime(properties.Lifetime));
        }

        if (spawner.KeepsPoints)
        {
            // SpawnPlaces compares this position exactly to see which points are taken.
            commands.Add(newcomer, new OccupiedSpawnPoint { Position = place });
        }
    }
}
