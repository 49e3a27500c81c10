/*
 * Chooses where each newcomer of a wave appears. SpawnEnemiesSystem calls BeginFrame once per
 * frame and then TryFind for each newcomer. TryFind picks a zone, draws a point in it and checks
 * it against the stage's walls; TryTake then finds room in the SpawnGrid and books the quota.
 * Newcomers are created through a buffer and can't be queried yet, so the grid, the list of points
 * and the markers' flags remember what this frame has already given away.
 */
namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>On the mark in the ground where a boss will appear; it ends when he does.</summary>
public struct BossMarker
{
    /// <summary>
    /// Set at once, while the marker's DestroyEntityTag waits in a buffer; without it, two bosses
    /// in one frame would get the same mark.
    /// </summary>
    public bool IsTaken;
}

/// <summary>Nobody else appears on this point while its owner is there.</summary>
public struct OccupiedSpawnPoint
{
    public Vector2 Position;
}

/// <summary>Finds out where a newcomer appears.</summary>
internal sealed class SpawnPlaces(World world)
{
    private const int Tries = 25;

    private readonly SpawnGrid grid = new(world);
    private readonly Query markers = world.With<BossMarker, LocalTransform>().Without<DestroyEntityTag>();
    private readonly Components<BossMarker> bossMarkers = world.Of<BossMarker>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Query owners = world.With<OccupiedSpawnPoint>();
    private readonly Components<OccupiedSpawnPoint> points = world.Of<OccupiedSpawnPoint>();
    private readonly Components<StageBoundariesData> stages = world.Of<StageBoundariesData>();
    private readonly List<Vector2> pointsOfThisFrame = [];
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();
    private Vector2 hero;
    /// <summary>
    /// The grid is refreshed at most once per frame, and only when a newcomer needs it. A second
    /// refresh would forget the room taken by those just sent.
    /// </summary>
    private bool isGridFresh;

    public void BeginFrame(Vector2 hero)
    {
        this.hero = hero;
        isGridFresh = false;
        pointsOfThisFrame.Clear();
    }

    /// <returns>False if there is no room for it now.</returns>
    public bool TryFind(ref Spawner spawner, out Vector2 place, out SpawnMovement movement)
    {
        SpawnZonesOptions zones = spawner.Args.SpawnZonesOptions;
        StageBoundariesData walls = spawner.IgnoresBoundaries || stages.Count == 0 ? StageBoundariesData.Unrestricted : stages.Single();
        int zone = -1;
        for (int i = 0; i < Tries; i++)
        {
            zone = spawner.KeepsPoints ? DrawFreePoint(ref spawner) : ChooseZone(ref spawner);
            if (zone < 0)
            {
                // All points are taken; with zone at -1, no quota is touched below.
                break;
            }

            movement = zones.All[zone].Movement;
            place = zones.OriginFor(hero) + zones.All[zone].Draw(ref spawner.Rng);
            // Who must come skips walls, grid and quotas: a boss takes a free marker's point as it
            // is, otherwise the drawn point is clamped into the stage.
            if (spawner.MustCome)
            {
                place = (spawner.IsBoss ? TakeMarker() : null) ?? walls.Clamp(place);
                return true;
            }

            if (walls.IsPointInside(place))
            {
                // Only points outside the walls are drawn again. Once one is inside, a full grid
                // ends the search, as FindRoom has already looked for other places.
                return TryTake(ref place, zone, ref spawner, walls);
            }
        }

        // Reached with a zone only if every try fell outside the walls. ChooseZone then passes
        // over this zone from the next call on.
        if (zone >= 0 && zone < spawner.Quotas.Length)
        {
            // It is out of reach: the others mustn't wait for it.
            spawner.Quotas[zone] = 0;
        }

        place = default;
        movement = default;
        return false;
    }

    /// <summary>The first zone with a quota left, else any.</summary>
    private static int ChooseZone(ref Spawner spawner)
    {
        // Quotas of 3 and 2 send the first three to zone 0, the next two to zone 1, and the sixth
        // to any. Quotas beyond the number of zones are ignored.
        int count = spawner.Args.SpawnZonesOptions.ZoneAmount;
        for (int i = 0; i < Math.Min(count, spawner.Quotas.Length); i++)
        {
            if (spawner.Quotas[i] > 0)
            {
                return i;
            }
        }

        return spawner.Rng.NextInt(0, count);
    }

    private bool TryTake(ref Vector2 place, int zone, ref Spawner spawner, in StageBoundariesData walls)
    {
        SpawnableProperties newcomer = spawner.Args.Properties;
        if (!newcomer.IgnoreSpawnGrid)
        {
            if (!isGridFresh)
            {
                grid.Refresh(hero);
                isGridFresh = true;
            }

            if (grid.FindRoom(place, newcomer.Bounds, spawner.Args.SpawnZonesOptions, walls) is not { } room)
            {
                return false;
            }

            place = room;
        }

        if (zone < spawner.Quotas.Length)
        {
            // Booked only once room is found. It may fall below zero for those beyond the quotas,
            // which is why ChooseZone asks for more than zero.
            spawner.Quotas[zone]--;
        }

        if (spawner.KeepsPoints)
        {
            // Comes after the grid, which may have moved the place.
            pointsOfThisFrame.Add(place);
        }

        return true;
    }

    /// <returns>-1 if all are taken.</returns>
    private int DrawFreePoint(ref Spawner spawner)
    {
        SpawnZonesOptions zones = spawner.Args.SpawnZonesOptions;
        int drawn = -1;
        int free = 0;
        for (int i = 0; i < zones.ZoneAmount; i++)
        {
            Vector2 point = zones.OriginFor(hero) + zones.All[i].Draw(ref spawner.Rng);
            // Picks evenly in one pass: the first free point is always kept, the second replaces
            // it with a chance of 1/2, the third with 1/3, so each of three ends at 1/3. A taken
            // point doesn't raise the count.
            if (!IsTaken(point) && spawner.Rng.NextInt(0, ++free) == 0)
            {
                drawn = i;
            }
        }

        return drawn;
    }

    private bool IsTaken(Vector2 point)
    {
        foreach (EntityRow owner in owners)
        {
            if (points[owner].Position == point)
            {
                return true;
            }
        }

        // They don't exist before the next frame.
        return pointsOfThisFrame.Contains(point);
    }

    /// <summary>
    /// Without a free marker it gives null, and the caller falls back on the drawn point.
    /// </summary>
    private Vector2? TakeMarker()
    {
        foreach (EntityRow marker in markers)
        {
            if (!bossMarkers[marker].IsTaken)
            {
                bossMarkers[marker].IsTaken = true;

                // He exists from the next frame on; until then it warns of him.
                beginFrame.CreateBuffer().Add(marker, new DestroyEntityTag { DoNotProduceDrops = true });
                return transforms[marker].Point;
            }
        }

        return null;
    }
}
