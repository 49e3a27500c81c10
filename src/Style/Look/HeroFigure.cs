using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Style.Look;

/// <summary>The hero as big as a window's picture, alive: he shows how he feels, and his lantern flickers.</summary>
public sealed class HeroFigure : Element
{
    private readonly Image body;
    private float light;

    public HeroFigure(float size)
    {
        Width = size;
        Height = size;
        BlocksInput = false;
        Attach(body = new Image("Characters/hero@4") { Width = Length.Fill, Height = Length.Fill, Pivot = At.Bottom });
        Add(new Life(this));
    }

    public HeroMood Mood { get; set; } = HeroMood.Stands;

    protected override void Paint(Painter painter)
    {
        float glow = Size.X * 1.5f * light;
        Vector2 lantern = Size * Mood.Lantern;
        painter.Draw(painter.Pictures.Get("Effects/glow"), new Rect(lantern.X - (glow / 2), lantern.Y - (glow / 2), glow, glow), Palette.LanternLight.Fade(0.55f));
        painter.Draw(painter.Pictures.Get("Effects/shadow"), new Rect(Size.X * 0.08f, Size.Y * 0.84f, Size.X * 0.8f, Size.Y * 0.17f), Color.White);
    }

    private sealed class Life(HeroFigure hero) : Component, IUpdated
    {
        public void Update(FrameClock clock)
        {
            double now = clock.UnscaledNow;
            HeroMood mood = hero.Mood;
            hero.body.FrameIndex = mood.Start + mood.Clip.At(now);
            hero.body.Offset = new Vector2(0, -hero.Size.Y * mood.Hop * MathF.Abs(MathF.Sin((float)now * 6)));
            float breath = mood.Breath * MathF.Sin((float)now * 2.6f);
            hero.body.Scale = new Vector2(1 - breath, 1 + breath);
            hero.light = 1 + (0.04f * MathF.Sin((float)now * 11)) + (0.03f * MathF.Sin((float)now * 7.3f));
            hero.Invalidate(Change.Look);
        }
    }
}

/// <summary>How the hero feels.</summary>
/// <param name="Start">The first of his frames for it.</param>
/// <param name="Lantern">Where its light is, as a share of the picture.</param>
/// <param name="Hop">How high he jumps, as a share of his height.</param>
public sealed record HeroMood(int Start, FrameClip Clip, Vector2 Lantern, float Breath = 0, float Hop = 0)
{
    public static readonly HeroMood Stands = new(0, new FrameClip(4, 0.16f), new Vector2(0.82f, 0.76f), Breath: 0.012f);

    public static readonly HeroMood Runs = new(4, new FrameClip(6, 0.075f), new Vector2(0.82f, 0.76f));

    public static readonly HeroMood Cheers = new(10, new FrameClip(2, MathF.PI / 12), new Vector2(0.8f, 0.58f), Hop: 0.12f);

    /// <summary>Sits on the ground, worn out, his lantern beside him.</summary>
    public static readonly HeroMood Rests = new(12, new FrameClip(2, 0.9f), new Vector2(0.84f, 0.82f), Breath: 0.015f);
}
