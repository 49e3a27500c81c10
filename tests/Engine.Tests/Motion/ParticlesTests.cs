/*
 * Runs particles through a scene host and reads the result from the draw list. Step advances the
 * clock and the scenes by whole steps and then paints once, so the quads show the state after the
 * last step. One test follows a burst whose path can be worked out by hand, the other watches
 * allocation and the number alive.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Tests.Motion;

public class ParticlesTests
{
    private readonly FrameClock clock = new();
    private readonly SceneHost scenes = new();
    private readonly DrawList list = new();
    /// <summary>
    /// The view doubles everything, so positions and sizes in the draw list are twice those of the
    /// burst.
    /// </summary>
    private readonly Particles particles = new(0, () => Matrix3x2.CreateScale(2));
    private readonly Picture spark = new("spark", new Vector2(10, 20));

    public ParticlesTests()
    {
        spark.Place(new Page(), new Rect(0, 0, 1, 1));
        scenes.Survivors.Add(particles);
    }

    [Fact]
    public void A_burst_flies_apart_and_is_gone_after_its_life()
    {
        var style = new BurstStyle
        {
            Pictures = [spark],
            Count = 3,
            Speed = 60,
            Direction = 90,
            Drag = 0,
            Life = 0.5f,
            Size = 8,
            Turn = 0,
            Growth = new Curve(1, 1),
        };
        particles.Burst(style, new Vector2(100, 50));

        Step(15);

        Assert.Equal(3, list.QuadCount);
        Vector2 middle = (list.Vertices[0].Position + list.Vertices[2].Position) / 2;
        // Fifteen steps are a quarter of a second, which at speed 60 is 15 units along Y: (100,
        // 65), doubled to (200, 130).
        Assert.Equal(200, middle.X, 0.01f);
        Assert.Equal(130, middle.Y, 0.01f);
        // Size 8 becomes the width, and the picture's shape of 10 by 20 makes the height 16; the
        // view doubles both.
        Assert.Equal(new Vector2(16, 32), list.Vertices[2].Position - list.Vertices[0].Position);

        // Makes 31 steps in all, just past the 30 of half a second's life.
        Step(16);
        Assert.Equal(0, list.QuadCount);
        Assert.Equal(0, particles.Count);
    }

    [Fact]
    public void Bursts_allocate_nothing_after_warm_up_and_never_flood_the_screen()
    {
        var style = new BurstStyle { Pictures = [spark], Count = 900 };
        int most = 0;
        void Play()
        {
            for (int i = 0; i < 60; i++)
            {
                particles.Burst(style, Vector2.Zero);
                Step(1);
                most = Math.Max(most, particles.Count);
            }
        }

        // The first run lets the storage grow, so the second can be held to no allocation at all.
        Play();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // A run fires 60 * 900 = 54000 particles, so the upper bound shows that the number alive
        // is limited.
        Assert.InRange(most, 900, 4000);
    }

    private void Step(int times)
    {
        for (int i = 0; i < times; i++)
        {
            clock.Advance();
            scenes.Update(clock);
        }

        // Without this the quads of earlier paints would be counted again.
        list.Clear();
        scenes.Paint(list);
    }

    private sealed class Page() : TexturePage(64, 64);
}
