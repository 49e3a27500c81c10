namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>
/// The part of the arena that the player sees. Rules and camera ask here, so that they agree in every shape of window, and
/// the rules are the same when nobody looks.
/// </summary>
/// <param name="size">Width and height as they are at the moment: they follow the camera and the shape of the window.</param>
public sealed class SeenArea(Func<Vector2> size)
{
    /// <summary>How much is seen beside the land of a level: its walls.</summary>
    private const float Walls = 1.75f;

    /// <summary>As much above it, so that whoever stands at the upper wall isn't covered by clock and bars.</summary>
    private const float UpperWall = 4.25f;

    /// <summary>How much of an upright page's height lies under clock, counters and a boss's health bar, and that page's height by its width.</summary>
    private const float CoveredShare = 0.18f, PageShape = 16 / 9f;

    private LevelShape? level;

    public Vector2 Size => size();

    /// <summary>The height of what is covered above.</summary>
    public float Covered => CoveredShare * Math.Min(Size.Y, Size.X * PageShape);

    /// <summary>Near the hero, and where he fell.</summary>
    public Vector2 Middle { get; private set; }

    /// <summary>How far the hero is from the middle.</summary>
    public Vector2 Offset { get; private set; }

    /// <summary>Keeps the picture on the land of a level.</summary>
    public void Confine(LevelShape shape) => level = shape;

    internal void Follow(Vector2 hero, Vector2 middle)
    {
        Middle = middle;
        Offset = Vector2.Abs(middle - hero);
    }

    /// <summary>The nearest place from which a picture of this size shows nothing that lies behind a border.</summary>
    internal Vector2 Clamp(Vector2 place, Vector2 size)
    {
        if (level?.CameraArea(size) is not { } area)
        {
            return place;
        }

        StageBoundariesData land = level.Boundaries;
        Vector2 half = size / 2;
        return new Vector2(
            Clamp(place.X, area.Least.X, area.Most.X, land.MinX - Walls + half.X, land.MaxX + Walls - half.X),
            Clamp(place.Y, area.Least.Y, area.Most.Y, land.MinY - Walls + half.Y, land.MaxY + UpperWall - half.Y));
    }

    /// <summary>Where the picture is larger than the land, it shows the middle of it.</summary>
    private static float Clamp(float place, float least, float most, float low, float high) =>
        low > high ? (low + high) / 2 : Math.Clamp(Math.Clamp(place, least, most), low, high);
}

/// <summary>Lets the player see a little more of where the hero runs, and of the boss whom he fights; all of one who has just come.</summary>
public sealed class MoveSeenAreaSystem(World world, SeenArea seen, ICameraHolder camera) : EntitySystem(world, world.With<PlayerData, LocalTransform>())
{
    private const float Lead = 1.1f;

    /// <summary>The share of the way to a boss by which the picture goes towards him.</summary>
    private const float Interest = 0.4f;

    /// <summary>The share of the remaining way that the picture goes in a second.</summary>
    private const float Ease = 3;

    /// <summary>At most: more would push the hero to the edge.</summary>
    private static readonly Vector2 MostInterest = new(1.3f, 2.9f);

    private readonly BossEntrance entrance = new(world, seen, camera);
    private readonly Query bosses = world.With<BossTag, LocalTransform>().Without<DestroyEntityTag>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private Vector2 lead;

    protected override void OnUpdate()
    {
        foreach (EntityRow hero in Entities)
        {
            Vector2 place = transforms[hero].Point;
            Vector2 ahead = players[hero].MovedInThisFrame ? players[hero].Orientation.Direction() * Lead : Vector2.Zero;
            ahead += TowardsBosses(place);
            lead += (ahead - lead) * Math.Min(1, Ease * Delta);
            seen.Follow(place, entrance.Frame(place, place + lead, Delta));
        }
    }

    private Vector2 TowardsBosses(Vector2 hero)
    {
        Vector2 sum = default;
        int count = 0;
        foreach (EntityRow boss in bosses)
        {
            sum += transforms[boss].Point - hero;
            count++;
        }

        return count > 0 ? Vector2.Clamp(sum * (Interest / count), -MostInterest, MostInterest) : default;
    }
}

/// <summary>The surroundings of the hero; an enemy outside has fallen behind.</summary>
public sealed class SafeArea(SeenArea seen)
{
    /// <summary>How far it goes beyond the picture: so far that nobody is seen coming back.</summary>
    public Vector2 Border { get; set; } = new(6.8f, 8);

    public Vector2 Size => seen.Size + (2 * (Border + seen.Offset));
}
