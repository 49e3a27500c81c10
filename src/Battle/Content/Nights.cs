using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Content;

/// <summary>The lands of all nights, in their order.</summary>
public static class Nights
{
    public static IReadOnlyList<Night> All { get; } =
    [
        new(new EndlessLevel("episode.workshop"), new("workshop", Ink: "#8E84E0")),
        new(new EndlessLevel("episode.market"), new("market", Ink: "#D68AC0") { Lamp = "paper-lantern", Air = Motes("#FFB27A"), Night = Color.Hex("#1A0A24") }),
        new(new EndlessLevel("episode.gardens"), new("gardens", Ink: "#6FC7A4")
        {
            Lamp = "paper-lantern",
            Night = Color.Hex("#04171A"),
            Air = Motes("#D8FF8A") with { Size = 0.2f, Drift = new(0.25f, 0.15f) },
        }),
        new(new EndlessLevel("episode.snow"), new("snow", Ink: "#A9BEF5")
        {
            Night = Color.Hex("#0B1030"),
            Air = new("Effects/flake", "#FFFFFF") { Count = 60, Size = 0.22f, Drift = new(-0.5f, -1.1f), Opacity = 0.6f },
        }),
        new(
            new VerticalLevel("episode.canal") { LevelWidth = 16, BoundariesWidth = 6.6f, Objects = Stones() },
            new("canal", Ink: "#6FB4E0") { Lamp = "beacon", Air = Motes("#9FE8FF"), Night = Color.Hex("#04122A") }),
        new(
            new EnclosedLevel("episode.cellar")
            {
                Width = 28,
                Height = 36,
                BoundariesSizes = new(18.6f, 20),
                CenterOffset = new(0, -1.25f),
                Objects = [.. Heap(-11.5f, -15.5f), .. Heap(-11.5f, 15.5f), .. Heap(11.5f, -15.5f), .. Heap(11.5f, 15.5f)],
            },
            new("cellar", Ink: "#C9A987") { Lamp = "candles", Air = Motes("#E8C9A0"), Night = Color.Hex("#17081A") }),
        new(
            new EnclosedLevel("episode.theatre") { Width = 36, Height = 28, BoundariesSizes = new(26.6f, 12), CenterOffset = new(0, -1.25f) },
            new("theatre", Ink: "#E88AA0") { Lamp = "candles", Air = Motes("#FFE27A"), Night = Color.Hex("#1F061A") }),
        new(new EndlessLevel("episode.roofs"), new("roofs", Ink: "#8FA6D0") { Air = Motes("#C9D8FF"), Night = Color.Hex("#060B2A") }),
        new(new EndlessLevel("episode.harbour"), new("harbour", Ink: "#8FC2D0")
        {
            Lamp = "beacon",
            Night = Color.Hex("#03181F"),
            Air = Motes("#DFF4FF") with { Drift = new(0.9f, 0.1f) },
        }),
        new(new EndlessLevel("episode.attic"), new("attic", Ink: "#B3A6D0")
        {
            Lamp = "candles",
            Night = Color.Hex("#150D16"),
            Air = Motes("#E8DCC0") with { Count = 50, Drift = new(0.1f, -0.15f) },
        }),
        new(
            new VerticalLevel("episode.tower") { LevelWidth = 14, BoundariesWidth = 4.6f, Objects = Stairs() },
            new("tower", Ink: "#A3AEEB") { Air = Motes("#DDE4FF") }),
        new(new EndlessLevel("episode.loom"), new("loom", Ink: "#C07AE0")
        {
            Lamp = "paper-lantern",
            Night = Color.Hex("#16052A"),
            Air = Motes("#FF9AE0") with { Drift = new(0, 0.7f) },
        }),

        // A short one before all others, for those who play for the first time.
        new(new EndlessLevel("episode.lamp"), new("workshop", Ink: "#D6A04A") { Air = Motes("#FFD89A") with { Count = 60 } }),
    ];

    /// <summary>Stepping stones from bank to bank, up and down the canal.</summary>
    private static StageObject[] Stones() =>
    [
        .. Enumerable.Range(0, 12).Select(i => new StageObject(ExpDropType.Simple, new(i % 2 == 0 ? 4.5f : -4.5f, 5 + (i * 5)))),
        .. Enumerable.Range(0, 12).Select(i => new StageObject(ExpDropType.Simple, new(i % 2 == 0 ? -4.5f : 4.5f, -5 - (i * 5)))),
    ];

    /// <summary>Something forgotten in a corner.</summary>
    private static StageObject[] Heap(float x, float y) =>
    [
        new(ExpDropType.Big, new(x, y)),
        .. Enumerable.Range(0, 5).Select(i => new StageObject(ExpDropType.Tiny, new Vector2(x, y) + (Directions.At(i * MathF.Tau / 5) * 0.9f))),
    ];

    /// <summary>They wind up to where the bell would hang.</summary>
    private static StageObject[] Stairs() =>
    [
        .. Enumerable.Range(0, 24).Select(i => new StageObject(i % 4 == 3 ? ExpDropType.Simple : ExpDropType.Tiny, new(MathF.Sin(i * 0.5f) * 5, 5 + (i * 2)))),
        new(ExpDropType.Gold, new(0, 55)),
    ];

    private static AirLook Motes(string tint) => new("Effects/mote", tint);
}

/// <summary>A level as the player sees it.</summary>
public sealed record Night(LevelShape Land, NightLook Look);

/// <summary>What a night's ground is made of, and what hangs in its air.</summary>
/// <param name="Cloth">The picture "Arena/CLOTH"; "Arena/marks-CLOTH" is what lies on it.</param>
/// <param name="Ink">The colour of everything that is sewn or chalked on the cloth; it only shines through.</param>
public sealed record NightLook(string Cloth, string Ink)
{
    /// <summary>Lays everything out in its own way, the same each time.</summary>
    public uint Seed => Cloth.Aggregate(7u, (seed, letter) => (seed * 31) + letter);

    /// <summary>What the ground sinks into far from the light.</summary>
    public Color Night { get; init; } = Color.Hex("#0D0A24");

    /// <summary>The picture "Arena/LAMP" of what stands about and gives light.</summary>
    public string Lamp { get; init; } = "lamp";

    public AirLook Air { get; init; } = new("Effects/mote", "#FFD89A");
}

/// <summary>Little things that drift through the light.</summary>
/// <param name="Picture">White, to be tinted.</param>
public sealed record AirLook(string Picture, string Tint)
{
    /// <summary>In an upright picture; a wider one has more.</summary>
    public int Count { get; init; } = 34;

    /// <summary>In world units, like <see cref="Drift"/>.</summary>
    public float Size { get; init; } = 0.14f;

    /// <summary>Way in a second.</summary>
    public Vector2 Drift { get; init; } = new(0.15f, 0.25f);

    public float Opacity { get; init; } = 0.5f;
}
