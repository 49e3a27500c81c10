using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Look;

/// <summary>The hero as big as a window's picture, alive: he breathes or runs, and his lantern flickers.</summary>
public sealed class HeroFigure : Element
{
    private static readonly FrameClip Standing = new(4, 0.16f);
    private static readonly FrameClip Running = new(6, 0.075f);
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

    public bool IsRunning { get; set; }

    protected override void Paint(Painter painter)
    {
        float glow = Size.X * 1.5f * light;
        var lantern = new Vector2(Size.X * 0.82f, Size.Y * 0.76f);
        painter.Draw(painter.Pictures.Get("Effects/glow"), new Rect(lantern.X - (glow / 2), lantern.Y - (glow / 2), glow, glow), Palette.LanternLight.Fade(0.55f));
        painter.Draw(painter.Pictures.Get("Effects/shadow"), new Rect(Size.X * 0.08f, Size.Y * 0.84f, Size.X * 0.8f, Size.Y * 0.17f), Color.White);
    }

    private sealed class Life(HeroFigure hero) : Component, IUpdated
    {
        public void Update(FrameClock clock)
        {
            double now = clock.UnscaledNow;
            hero.body.FrameIndex = hero.IsRunning ? Standing.Frames + Running.At(now) : Standing.At(now);
            float breath = hero.IsRunning ? 0 : 0.012f * MathF.Sin((float)now * 2.6f);
            hero.body.Scale = new Vector2(1 - breath, 1 + breath);
            hero.light = 1 + (0.04f * MathF.Sin((float)now * 11)) + (0.03f * MathF.Sin((float)now * 7.3f));
            hero.Invalidate(Change.Look);
        }
    }
}
