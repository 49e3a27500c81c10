/*
 * Draws a table of easing curves with beads moving along them, and below it a row of pictures that
 * burst into particles. Build makes the canvas and the particles, and the table puts each of its
 * plots into a shared list. One tween then sets the time of all plots in that list, so the beads
 * move in step and the curves can be compared. The burst samples keep their own time through
 * tweens on their elements, each starting a little after the one before.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Sound;
using Brightloom.Engine.Ui.Painting;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>All easings at work, and the bursts of particles with their sounds.</summary>
internal static class MotionScreen
{
    /// <summary>
    /// The order must be that of the Ease enum, which is read as three values in a row for each
    /// family, starting at InSine. A name moved or added here alone would label the wrong curves.
    /// </summary>
    private static readonly string[] Families = ["Sine", "Quad", "Cubic", "Quart", "Quint", "Expo", "Circ", "Elastic", "Back", "Bounce"];
    /// <summary>
    /// One colour for each family, found by the same index, so there must be at least as many
    /// colours as families.
    /// </summary>
    private static readonly Color[] Threads = [.. new[] { "#FFC93C", "#FF8A5B", "#F2545B", "#E56BD0", "#A95BEF", "#6C86CF", "#47E5FF", "#39C6B3", "#8BD450", "#FFC93C" }.Select(Color.Hex)];

    public static void Build(Scene scene, GameLoop loop)
    {
        var canvas = scene.Attach(new Canvas(loop.Ui));
        // Lies 50 layers above the base of the canvas, so that bursts are drawn over the pictures.
        // The scale is passed as a function, which lets a change of screen density be picked up.
        var particles = scene.Add(new Particles(Canvas.BaseLayer + 50, () => Matrix3x2.CreateScale(loop.Screen.Density)));
        // Empty until Easings fills it while the content below is being built; the tween at the
        // end reads the same list.
        var plots = new List<EasingPlot>();
        canvas.Attach(new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Content =
            [
                new Backdrop(),
                new Column(20)
                {
                    Width = Length.Fill,
                    Height = Length.Fill,
                    MaxSize = new Vector2(1080, float.MaxValue),
                    Padding = new Edges(36, 40, 36, 36),
                    Content = [new Header("Motion"), Easings(plots), BurstStage(loop, particles)],
                },
            ],
        });

        // With Hesitating, the first and last tenth of the 1.8 seconds stand still, 0.18 seconds
        // each. As the tween runs back and forth, two such rests meet at each end, about 0.36
        // seconds in all.
        canvas.Tween(time => plots.ForEach(plot => plot.Time = time)).For(1.8f).Ease(Hesitating).Yoyo();
    }

    /// <summary>Even, with a rest at both ends in which the eye finds the bead again.</summary>
    private static Curve Hesitating { get; } = Curve.Of(time => Math.Clamp((time - 0.1f) / 0.8f, 0, 1));

    /// <summary>
    /// Builds a heading and one row for each family, and also adds the plots to the caller's list;
    /// a plot left out of it would never move.
    /// </summary>
    private static Panel Easings(List<EasingPlot> plots)
    {
        var panel = new Panel(10) { Width = Length.Fill, Height = Length.Fill };
        // The empty name still takes its 130 units of width, which keeps the headings above their
        // columns.
        panel.Attach(Line("", 44, new Label("In", TextRoles.Note), new Label("Out", TextRoles.Note), new Label("In and out", TextRoles.Note)));
        for (int family = 0; family < Families.Length; family++)
        {
            // For Cubic, at index 2, this is InSine + 6; adding 0, 1 and 2 then gives its in, out
            // and in-and-out curves, in the order of the headings.
            Ease first = Ease.InSine + (family * 3);
            EasingPlot[] three = [.. Enumerable.Range(0, 3).Select(way => new EasingPlot(first + way, Threads[family]))];
            plots.AddRange(three);
            panel.Attach(Line(Families[family], Length.Fill, three));
        }

        return panel;
    }

    /// <summary>
    /// Makes a row of a name with a fixed width and elements that share what is left. It overwrites
    /// the width of the elements passed in, so setting one beforehand has no effect.
    /// </summary>
    private static Row Line(string name, Length height, params Element[] three)
    {
        var row = new Row(12) { Width = Length.Fill, Height = height };
        row.Attach(new Label(name, TextRoles.Note) { Width = 130, Align = At.Left });
        foreach (Element one in three)
        {
            one.Width = Length.Fill;
            row.Attach(one);
        }

        return row;
    }

    /// <summary>
    /// Four samples with turns 0 to 3. The turns must differ, or bursts would fall together and
    /// leave a gap elsewhere in the round.
    /// </summary>
    private static Panel BurstStage(GameLoop loop, Particles particles)
    {
        var bursts = new Bursts(loop.Platform.Pictures);
        return new Panel
        {
            Width = Length.Fill,
            Content =
            [
                new Row
                {
                    Width = Length.Fill,
                    Height = 300,
                    Content =
                    [
                        Sample("Reward", "Ui/chest", bursts.Reward, "Ui/reward", 0),
                        Sample("Unravel", "Creeps/round", bursts.Unravel, "Battle/hit", 1),
                        Sample("Puff", "Drops/tea", bursts.Puff, "Ui/open", 2),
                        Sample("Beads", "Drops/bead-4", bursts.Beads, "Battle/bead", 3),
                    ],
                },
            ],
        };

        // The picture is handed both to the column, which shows it, and to the BurstSample, which
        // animates it. The sample sits in the column's Logic, so a tap anywhere on the column
        // counts, not just on the picture.
        Column Sample(string name, string picture, BurstStyle style, string sound, int turn)
        {
            var image = new Image(picture, 132);
            return new Column(12)
            {
                Width = Length.Fill,
                Height = Length.Fill,
                Justify = Justify.End,
                Content = [image, new Label(name, TextRoles.Note)],
                Logic = [new BurstSample(image, style, sound, turn, particles, loop.Platform.Sound)],
            };
        }
    }
}

/// <summary>One easing as a thread of stitches, with a bead that runs along it.</summary>
internal sealed class EasingPlot : Element
{
    /// <summary>
    /// The number of gaps between stitches: both ends are drawn, which makes 31 stitches.
    /// </summary>
    private const int Stitches = 30;
    private readonly Ease ease;
    private readonly Color color;

    public EasingPlot(Ease ease, Color color)
    {
        this.ease = ease;
        this.color = color;
        Width = Length.Fill;
        Height = Length.Fill;
    }

    /// <summary>Where the bead is, from 0 to 1.</summary>
    public float Time { get; set => Set(ref field, value, Change.Look); }

    /// <summary>
    /// Paints from back to front: the patch, the stitches, the glow and last the bead, so that
    /// nothing covers the bead.
    /// </summary>
    protected override void Paint(Painter painter)
    {
        painter.Draw(painter.Pictures.Get("Ui/patch"), new Rect(0, 0, Size.X, Size.Y), Palette.Well, 0.45f);
        Picture stitch = painter.Pictures.Get("Ui/stitch");
        for (int i = 0; i <= Stitches; i++)
        {
            // Without the cast this would be a division of integers, giving 0 for all but the last
            // stitch.
            float time = i / (float)Stitches;
            // Stitches the bead has reached are larger and in full colour, those ahead of it
            // smaller and faded.
            float size = time <= Time ? 9 : 6;
            Draw(stitch, At(time), size, time <= Time ? color : color.Fade(0.6f));
        }

        // In a plot 200 wide and 100 high, an easing that goes from 0 to 1 starts at (24, 75) and
        // ends at (176, 25). A quarter of the height stays free on either side of that range.
        Vector2 bead = At(Time);
        Draw(painter.Pictures.Get("Effects/glow"), bead, 84, color.Fade(0.8f));
        Draw(painter.Pictures.Get("Ui/knob"), bead, 26, Palette.Text);

        void Draw(Picture picture, Vector2 middle, float size, Color tint) =>
            painter.Draw(picture, new Rect(middle.X - (size / 2), middle.Y - (size / 2), size, size), tint);
    }

    /// <summary>Room is left above and below for those that shoot past their goal.</summary>
    private Vector2 At(float time) => new(
        24 + ((Size.X - 48) * time),
        (Size.Y * 0.75f) - (Size.Y * 0.5f * ease.At(time)));
}

/// <summary>Lets a picture burst again and again, and at a tap with its sound.</summary>
/// <param name="turn">Samples take turns, so that the screen is never without one: this one's place among them.</param>
internal sealed class BurstSample(Image picture, BurstStyle style, string sound, int turn, Particles particles, ISoundDevice speaker) : Component
{
    /// <summary>
    /// Seconds from one burst of a sample to its next; the four turns divide it evenly.
    /// </summary>
    private const float Round = 2;

    /// <summary>
    /// The component must sit on an Element, or the cast fails. Only a tap plays the sound; the
    /// bursts that come by themselves are silent.
    /// </summary>
    protected override void OnStart()
    {
        ((Element)Object).Touch.Clicked += _ =>
        {
            speaker.Play(sound);
            Burst();
        };
        new FrameClip(4, 0.12f).Play(picture, frame => picture.FrameIndex = frame);
        // Turns 0, 1, 2 and 3 first wait 0, 0.5, 1 and 1.5 seconds. Each then repeats every 2
        // seconds, so some sample bursts every half second.
        Wait(turn * Round / 4);
    }

    /// <summary>
    /// The tween changes nothing and serves as a timer on the element. At its end it bursts and
    /// starts the next wait, which keeps the loop going; a tap does not shift this rhythm.
    /// </summary>
    private void Wait(float seconds) => Object.Tween(_ => { }).For(seconds).Then(() =>
    {
        Burst();
        Wait(Round);
    });

    private void Burst()
    {
        picture.ScaleTo(1.25f).For(0.35f).Ease(Curve.Punch(4, 0.6f));
        // The centre is worked out at each burst, so the particles start where the picture is at
        // that moment.
        particles.Burst(style, picture.BoundsOnCanvas().Center);
    }
}
