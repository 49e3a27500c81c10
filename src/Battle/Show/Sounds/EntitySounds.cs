namespace Brightloom.Vantra.Battle.Show.Sounds;

/// <summary>What is heard of an entity by itself. By the ids of <see cref="BattleSounds"/>; null for nothing.</summary>
public struct EntitySounds
{
    public string? Start;

    public string? End;

    /// <summary>When it turns back at an edge.</summary>
    public string? Bounce;

    /// <summary>The first sound is cut off when the entity ends.</summary>
    public bool StopsWithEntity;

    internal bool HasStarted;

    /// <summary>How many bounces were heard.</summary>
    internal int Bounces;
}

public sealed class PlayEntitySoundsSystem(World world, BattleSounds sounds)
    : EntitySystem(world, world.With<EntitySounds, LocalTransform>())
{
    private readonly Components<EntitySounds> all = world.Of<EntitySounds>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<MoveInDirection> flights = world.Of<MoveInDirection>();
    private readonly Components<DestroyEntityTag> dying = world.Of<DestroyEntityTag>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            ref EntitySounds own = ref all[row];
            if (!places.Has(row))
            {
                continue;
            }

            if (!own.HasStarted)
            {
                own.HasStarted = true;
                Play(own.Start, row);
            }

            if (flights.TryGet(row, out MoveInDirection flight) && flight.Bounces != own.Bounces)
            {
                own.Bounces = flight.Bounces;
                Play(own.Bounce, row);
            }

            if (dying.Has(row))
            {
                if (own is { StopsWithEntity: true, Start: { } start })
                {
                    sounds.Stop(start);
                }

                Play(own.End, row);
            }
        }
    }

    private void Play(string? id, EntityRow row)
    {
        if (id is not null)
        {
            sounds.Play(id, places[row].Point);
        }
    }
}
