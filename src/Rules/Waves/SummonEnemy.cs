namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>
/// A weapon that calls other enemies: it marks the ground around its owner, and after a while they appear on the marks.
/// Times in seconds.
/// </summary>
public struct SummonEnemy
{
    /// <summary>Ids by which the values of the summons are found.</summary>
    public string Summoner, Name;

    public Template Summon;

    public Template Marker;

    /// <summary>How many come at a time.</summary>
    public int Amount;

    /// <summary>How far from the summoner they appear at most.</summary>
    public float SpawnRadius;

    /// <summary>The angle from one to the next, if they stand close around the summoner instead; 0 for anywhere.</summary>
    public float AngularOffset;

    /// <summary>From the summons to the next marks.</summary>
    public float SpawnCooldown;

    public float TimeBeforeNextCooldown;

    /// <summary>From the marks to the summons.</summary>
    public float SpawnDelay;

    public float TimeDelayBeforeSpawn;

    /// <summary>The marks are there, the summons are still to come.</summary>
    public bool IsSummoning;
}

/// <summary>An item on a summoning weapon: where one of its summons will appear.</summary>
public struct MarkerPosition
{
    public Vector2 Value;
}

public sealed class SummonEnemySystem(World world, IEnemyBasicParametersProvider values, ISummonOverridesProvider overrides)
    : EntitySystem(world, world.With<SummonEnemy, Items<MarkerPosition>>().With<WorldTransform, EntityRandom>())
{
    private const int Tries = 25;

    /// <summary>
    /// Whoever the hero leaves so far behind gives up. Their summoner comes back to him and calls others, so they would pile up
    /// by the thousand behind a hero who runs, and overwhelm him when he turns.
    /// </summary>
    private const float Leash = 40;

    private readonly Components<SummonEnemy> weapons = world.Of<SummonEnemy>();
    private readonly Components<Items<MarkerPosition>> markers = world.Of<Items<MarkerPosition>>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<EntityRandom> randoms = world.Of<EntityRandom>();
    private readonly Components<WaveId> waves = world.Of<WaveId>();
    private readonly Walls walls = new(world);
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();

    protected override void OnUpdate()
    {
        foreach (EntityRow weapon in Entities)
        {
            ref SummonEnemy summon = ref weapons[weapon];
            summon.TimeBeforeNextCooldown -= Delta;
            if (summon.TimeBeforeNextCooldown > 0)
            {
                continue;
            }

            if (!summon.IsSummoning)
            {
                summon.IsSummoning = true;
                summon.TimeDelayBeforeSpawn = summon.SpawnDelay;
                PlaceMarkers(weapon, summon);
            }

            summon.TimeDelayBeforeSpawn -= Delta;
            if (summon.TimeDelayBeforeSpawn <= 0)
            {
                Spawn(weapon, summon);
                summon.IsSummoning = false;
                summon.TimeBeforeNextCooldown = summon.SpawnCooldown;
            }
        }
    }

    private void PlaceMarkers(EntityRow weapon, in SummonEnemy summon)
    {
        CommandBuffer commands = beginFrame.CreateBuffer();
        for (int i = 0; i < summon.Amount; i++)
        {
            Vector2 point = ChoosePoint(weapon, summon, i);
            markers[weapon].Add(new MarkerPosition { Value = point });
            Entity marker = commands.Create(summon.Marker);
            commands.Add(marker, LocalTransform.AtPoint(point));
            commands.Add(marker, new EntityLifetime(summon.SpawnDelay));

            // Who beats the summoner in time is spared the summons, and sees it.
            commands.Add(marker, new DestroyWith { Entity = weapon });
        }
    }

    private Vector2 ChoosePoint(EntityRow weapon, in SummonEnemy summon, int index)
    {
        Vector2 summoner = places[weapon].Point;
        Vector2 point = summoner + Directions.At(index * summon.AngularOffset);
        if (summon.AngularOffset > 0 && walls.IsPointInside(point))
        {
            return point;
        }

        for (int i = 0; i < Tries; i++)
        {
            point = summoner + randoms[weapon].Value.PointInCircle(summon.SpawnRadius);
            if (walls.IsPointInside(point))
            {
                return point;
            }
        }

        return walls.Clamp(point);
    }

    private void Spawn(EntityRow weapon, in SummonEnemy summon)
    {
        int wave = waves.TryGet(World.ParentOf(weapon), out WaveId own) ? own.Number : 0;
        var data = new EnemyData { Values = values.Get(summon.Name), Overrides = overrides.Get(summon.Summoner, summon.Name, wave) };
        CommandBuffer commands = beginFrame.CreateBuffer();
        foreach (MarkerPosition marker in markers[weapon])
        {
            Entity creep = commands.Create(summon.Summon);
            commands.Add(creep, LocalTransform.AtPoint(marker.Value));
            commands.Add(creep, WaveId.OfSummon(summon.Name, wave));
            commands.Add(creep, data);
            commands.Add(creep, default(OverridableTag));
            commands.Add(creep, default(ChasePlayer));
            commands.Add(creep, default(SummonTag));
            commands.Add(creep, new Respawn { Type = RespawnType.Quick, Radius = Leash });
            commands.Add(creep, default(KillWithBoss));
        }

        markers[weapon].Clear();
    }
}
