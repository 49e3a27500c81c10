/*
 * Draws a glowing lantern, and a rope across the screen on which such lanterns swing. The rope
 * repeats one arc from Start to the right edge, and three lanterns hang on each arc. Wind creates
 * the lanterns and places them anew at every update, from the same Start that Paint uses, so rope
 * and lanterns move together as the town scrolls.
 */
using Brightloom.Engine.Frame;

namespace Brightloom.Vantra.Style.Look;

/// <summary>Hangs from its upper edge and lights what is around it.</summary>
public sealed class Lantern : Element
{
    public Lantern(float size)
    {
        Width = size;
        Height = size;
        Pivot = At.Top;
        BlocksInput = false;
    }

    protected override void Paint(Painter painter)
    {
        float glow = Size.X * 3;
        // Centred across the lantern but at 60% of its height, and three times as wide, so it
        // reaches far beyond the element.
        var light = new Rect((Size.X - glow) / 2, (Size.Y * 0.6f) - (glow / 2), glow, glow);
        painter.Draw(painter.Pictures.Get("Effects/glow"), light, Palette.LanternLight.Fade(0.5f));
        painter.Draw(painter.Pictures.Get("Ui/lantern"), new Rect(0, 0, Size.X, Size.Y), Color.White);
    }
}

/// <summary>Lanterns on a rope across the street of the <see cref="Town"/>, swinging in the wind.</summary>
internal sealed class LanternString : Element
{
    private const float Depth = 0.8f;
    private const float Arc = 540;
    private const float Sag = 98;
    private const float Gap = Arc / 3;
    private const float LanternSize = 92;
    private readonly Town town;

    public LanternString(Town town)
    {
        this.town = town;
        Width = Length.Fill;
        Height = 300;
        Anchor = At.Top;
        Margin = new Edges(0, 210, 0, 0);
        Add(new Wind(this));
    }

    /// <summary>The left end of the first arc that is seen.</summary>
    private float Start
    {
        get
        {
            float start = town.ToScreen(0, Depth);
            // Takes off whole arcs until the result lies above -540 and at most 0, so no gap opens
            // at the left. At 700, Ceiling gives 2 and the start is 700 - 1080 = -380.
            return start - (MathF.Ceiling(start / Arc) * Arc);
        }
    }

    protected override void Paint(Painter painter)
    {
        Picture rope = painter.Pictures.Get("Lobby/rope");
        for (float x = Start; x < Size.X; x += Arc)
        {
            painter.Draw(rope, new Rect(x, 0, Arc, rope.Size.Y), Color.White);
        }
    }

    private sealed class Wind(LanternString lanterns) : Component, IUpdated
    {
        public void Update(FrameClock clock)
        {
            // One lantern per 180 units and four to spare, for the part of an arc hidden at the
            // left. Lanterns are only added here, so a narrower screen keeps the extra ones.
            int count = (int)(Math.Max(lanterns.Size.X, Screen.Design.X) / Gap) + 4;
            while (lanterns.Children.Count < count)
            {
                lanterns.Attach(new Lantern(LanternSize) { Anchor = At.TopLeft });
            }

            float start = lanterns.Start;

            // Each keeps its swing while the street moves by.
            int first = (int)MathF.Round((start - lanterns.town.ToScreen(0, Depth)) / Gap);
            for (int i = 0; i < lanterns.Children.Count; i++)
            {
                var lantern = (Lantern)lanterns.Children[i];
                // Gives 1/6, 1/2 and 5/6 of the arc, so the spacing stays 180 across the joint of
                // two arcs.
                float along = (i % 3 * (1 / 3f)) + (1 / 6f);
                float x = start + (i / 3 * Arc) + (along * Arc);
                // A parabola that is 4 at the ends of the arc and 102 in its middle; at 1/6 it is
                // about 58.
                float y = 4 + (4 * Sag * along * (1 - along));
                lantern.Offset = new Vector2(x - (LanternSize / 2), y);
                lantern.Rotation = 7 * MathF.Sin((lanterns.town.Age * 1.5f) + ((first + i) * 1.3f));
            }
        }
    }
}
