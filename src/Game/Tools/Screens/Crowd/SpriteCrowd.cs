/*
 * Draws thousands of animated sprites without entities or physics, so that the cost is mainly that
 * of the sprite batch. OnCreated fills a fixed array of runners from a seeded generator. Update
 * moves only their angles and the shared time, and Paint works out position, frame, direction and
 * flash from these for every sprite before it hands the batch to the list.
 */
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;

namespace Brightloom.Vantra.Tools.Screens.Crowd;

/// <summary>5,000 Frays that run in circles around the hero: what the sprite batch can take.</summary>
internal sealed class SpriteCrowd(GameLoop loop) : Component, IUpdated, IPainted
{
    private const int Size = 5000;
    private const float ArenaRadius = 17;
    private static readonly string[] Kinds = ["Creeps/round", "Creeps/long", "Creeps/needles", "Creeps/fat"];

    /// <summary>
    /// An untouched runner has a radius of 0, by which Update would divide, so OnCreated has to
    /// fill the array first.
    /// </summary>
    private readonly Runner[] runners = new Runner[Size];
    private readonly SpriteBatch batch = new();
    private readonly Camera camera = new(loop.Screen) { Size = 15 };
    private readonly Picture[][] kinds = [.. Kinds.Select(loop.Platform.Pictures.Frames)];
    private readonly Picture[] hero = loop.Platform.Pictures.Frames("Characters/hero");
    private float time;

    public int Layer => 0;

    public void Update(FrameClock clock)
    {
        time += clock.Delta;
        foreach (ref Runner runner in runners.AsSpan())
        {
            // Dividing by the radius turns a speed along the circle into an angle, so outer
            // runners are not faster: speed 2 at radius 4 for half a second turns by 0.25 radians.
            // The ref writes into the array itself.
            runner.Angle += runner.Speed * clock.Delta / runner.Radius;
        }
    }

    public void Paint(DrawList list)
    {
        batch.Clear();
        foreach (ref readonly Runner runner in runners.AsSpan())
        {
            (float sin, float cos) = MathF.SinCos(runner.Angle);
            Picture[] frames = kinds[runner.Kind];
            var position = new Vector2(cos, sin) * runner.Radius;
            // With a positive speed x falls while the sine is positive, and with a negative speed
            // while it is not. Equal signs therefore mean a move to the left.
            bool facesLeft = (runner.Speed > 0) == (sin > 0);
            batch.Add(new Sprite
            {
                Picture = frames[(int)((time + runner.Phase) * 10) % frames.Length],
                Position = position,
                Depth = position.Y,
                Size = new Vector2(facesLeft ? -runner.Size : runner.Size, runner.Size),
                Tint = Color.White,
                Flash = (time + runner.Phase) % 2 < 0.1f ? Color.White : Color.Transparent,
            });
        }

        // The hero gets no position and so stands at the origin, around which the runners circle.
        // At most its first four frames are used, six a second.
        batch.Add(new Sprite
        {
            Picture = hero[(int)(time * 6) % Math.Min(4, hero.Length)],
            Size = new Vector2(2.2f),
            Tint = Color.White,
        });
        batch.Paint(list, camera);
    }

    protected override void OnCreated()
    {
        // The fixed seed gives the same crowd on every start, which keeps measurements comparable.
        var random = new Rng(7);
        foreach (ref Runner runner in runners.AsSpan())
        {
            // The square root pushes runners outwards, where there is more room: a draw of 0.25
            // gives 2.5 + 0.5 * 17 = 11. The radius is never below 2.5.
            runner = new Runner
            {
                Kind = random.NextInt(0, kinds.Length),
                Radius = 2.5f + (MathF.Sqrt(random.NextFloat()) * ArenaRadius),
                Angle = random.NextFloat(0, MathF.Tau),
                Speed = random.NextFloat(0.8f, 2.4f) * (random.NextFloat() < 0.5f ? 1 : -1),
                Size = random.NextFloat(0.7f, 1.3f),
                Phase = random.NextFloat(0, 4),
            };
        }
    }

    private struct Runner
    {
        public int Kind;
        public float Radius;
        public float Angle;
        public float Speed;
        public float Size;
        public float Phase;
    }
}
