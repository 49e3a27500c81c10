using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Style.Look;

/// <summary>The game's bursts of particles, in units of the interface.</summary>
public sealed class Bursts(IPictures pictures)
{
    private static readonly Color[] Yarns = [.. new[] { "#F2545B", "#FF8A5B", "#B04BD8", "#39C6B3", "#8BD450" }.Select(Color.Hex)];

    /// <summary>Where a window that celebrates lets them burst.</summary>
    public static Particles AboveWindows(Screen screen) => new(Canvas.BaseLayer + 150, () => Matrix3x2.CreateScale(screen.Density));

    /// <summary>A reward is shown: gold sparks that hang in the air and sink.</summary>
    public BurstStyle Reward { get; } = new()
    {
        Pictures = [pictures.Get("Effects/spark")],
        Tints = [Color.White, Color.Hex("#FFE9A8"), Palette.LanternLight],
        Count = 30,
        Distance = new Spread(10, 50),
        Speed = new Spread(250, 950),
        Drag = 0.97f,
        Gravity = 260,
        Life = new Spread(0.6f, 1.3f),
        Over = 0.12f,
        Size = new Spread(22, 64),
        Spin = new Spread(-180, 180),
    };

    /// <summary>Something made of yarn comes apart: curls that tumble down.</summary>
    public BurstStyle Unravel { get; } = new()
    {
        Pictures = [pictures.Get("Effects/thread-curl")],
        Tints = Yarns,
        Count = 16,
        Speed = new Spread(350, 850),
        Direction = new Spread(200, 340),
        Drag = 0.7f,
        Gravity = 1500,
        Life = new Spread(0.7f, 1.1f),
        Size = new Spread(40, 76),
        Spin = new Spread(-420, 420),
        Growth = Curve.Through((0, 0.4f), (0.15f, 1), (1, 0.7f)),
    };

    /// <summary>Something lands or vanishes: a soft ring of wool.</summary>
    public BurstStyle Puff { get; } = new()
    {
        Pictures = [pictures.Get("Effects/puff")],
        Tints = [Color.Hex("#FFF8E7"), Color.Hex("#D9D2F5")],
        Count = 14,
        Distance = new Spread(20, 40),
        Speed = new Spread(220, 420),
        Drag = 0.985f,
        Life = new Spread(0.45f, 0.8f),
        Size = new Spread(60, 110),
        Spin = new Spread(-60, 60),
        Growth = Curve.Through((0, 0.4f), (0.3f, 1), (1, 0.1f)),
        Opacity = Curve.Through((0, 0.95f), (0.5f, 0.85f), (1, 0)),
    };

    /// <summary>Something has found its place: sparks fly outwards in a ring.</summary>
    public BurstStyle Ring { get; } = new()
    {
        Pictures = [pictures.Get("Effects/spark")],
        Tints = [Color.White, Color.Hex("#FFE9A8"), Palette.LanternLight],
        Count = 26,
        Distance = new Spread(150, 170),
        Speed = new Spread(420, 560),
        Drag = 0.96f,
        Life = new Spread(0.45f, 0.7f),
        Size = new Spread(30, 58),
        Spin = new Spread(-180, 180),
    };

    /// <summary>Beads are counted: a short fountain in their colours.</summary>
    public BurstStyle Beads { get; } = new()
    {
        Pictures = [.. Enumerable.Range(1, 4).Select(size => pictures.Get($"Drops/bead-{size}"))],
        Count = 18,
        Speed = new Spread(500, 1000),
        Direction = new Spread(245, 295),
        Drag = 0.5f,
        Gravity = 1900,
        Life = new Spread(0.8f, 1.1f),
        Over = 0.25f,
        Size = new Spread(34, 60),
        Spin = new Spread(-200, 200),
        Growth = Curve.Through((0, 0.5f), (0.15f, 1), (0.8f, 1), (1, 0)),
    };
}
