using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Engine.Ui;

/// <summary>
/// The whole window as the root of a tree of elements. Several may be shown at once; the pointer meets them from the
/// highest order to the lowest.
/// </summary>
public sealed class Canvas : Element
{
    /// <summary>Interface is painted above the arena, which is layer 0.</summary>
    public const int BaseLayer = 100;

    // More rounds than any honest screen needs: a handler that lays out again what another one changes back.
    private const int MostRounds = 8;
    private readonly DrawList painted = new();
    private readonly Painter painter;
    private (Vector2 Pixels, int Placings) paintedFor;

    public Canvas(UiHost ui, int order = 0, string name = "Canvas")
        : base(name)
    {
        Ui = ui;
        Order = order;
        Width = Length.Fill;
        Height = Length.Fill;
        painter = new Painter(painted, ui.Pictures, ui.Glyphs);
        Add(new CanvasLife(this));
    }

    public UiHost Ui { get; }

    public int Order { get; }

    /// <summary>Times that anything in it was laid out; stands still while the screen does.</summary>
    public long LayoutRounds { get; private set; }

    internal bool MustPaint { get; set; }

    protected override bool SizeIsGiven => true;

    /// <summary>Brings all places in it up to date.</summary>
    public void LayOut()
    {
        var window = new Rect(0, 0, Ui.Screen.Units.X, Ui.Screen.Units.Y);
        for (int round = 0; MustArrange || window != Frame; round++)
        {
            if (round == MostRounds)
            {
                throw new InvalidOperationException($"{this} isn't at rest after {MostRounds} rounds of layout: a Resized handler in it keeps changing sizes.");
            }

            LayoutRounds++;
            Arrange(window);
            MustPaint = true;
        }
    }

    /// <summary>Adds its picture to a list; it is only painted anew after something changed.</summary>
    internal void Paint(DrawList list)
    {
        (Vector2, int) now = (Ui.Screen.Pixels, Ui.Pictures.Placings);
        if (MustPaint || paintedFor != now)
        {
            MustPaint = false;
            paintedFor = now;
            painted.Clear();
            painter.Begin(Ui.Screen.Density);
            painter.Paint(this);
        }

        list.Add(painted);
    }
}
