using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Maths;
using Brightloom.Engine.Scenes;

namespace Brightloom.Engine.Motion;

/// <summary>
/// Paints short bursts of small pictures: put one above an interface or an arena and call <see cref="Burst"/>. An effect
/// that goes on is a burst repeated by a tween.
/// </summary>
/// <param name="layer">See <see cref="IPainted.Layer"/>.</param>
/// <param name="view">From the units in which bursts are placed to window pixels, asked for at each painting.</param>
public sealed class Particles(int layer, Func<Matrix3x2> view) : Component, IUpdated, IPainted
{
    // Beyond this nobody sees one more, but the machine feels it.
    private const int Most = 4000;

    private Particle[] particles = new Particle[1024];
    private Rng rng = new(7);

    public int Layer { get; } = layer;

    public int Count { get; private set; }

    /// <param name="turn">Degrees by which the whole burst is turned.</param>
    public void Burst(BurstStyle style, Vector2 place, float turn = 0)
    {
        int count = Math.Min(style.Count, Most - Count);
        if (Count + count > particles.Length)
        {
            Array.Resize(ref particles, Math.Min(Most, Math.Max(particles.Length * 2, Count + count)));
        }

        for (int i = 0; i < count; i++)
        {
            particles[Count++] = Draw(style, place, turn);
        }
    }

    public void Update(FrameClock clock)
    {
        float seconds = clock.Delta;
        int alive = 0;
        for (int i = 0; i < Count; i++)
        {
            ref Particle particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                continue;
            }

            if (particle.Age > 0)
            {
                particle.Velocity *= MathF.Pow(1 - particle.Style.Drag, seconds);
                particle.Velocity.Y += particle.Style.Gravity * seconds;
                particle.Position += particle.Velocity * seconds;
                particle.Angle += particle.Spin * seconds;
            }

            particles[alive++] = particle;
        }

        // What is gone must not keep its pictures alive.
        Array.Clear(particles, alive, Count - alive);
        Count = alive;
    }

    public void Paint(DrawList list)
    {
        Matrix3x2 toPixels = view();
        for (int i = 0; i < Count; i++)
        {
            ref readonly Particle particle = ref particles[i];
            if (particle.Age < 0)
            {
                continue;
            }

            float time = particle.Age / particle.Life;
            float width = particle.Size * particle.Style.Growth.At(time);
            var size = new Vector2(width, width * particle.Picture.Size.Y / particle.Picture.Size.X);
            float angle = particle.Style.Follows ? particle.Velocity.Angle() : particle.Angle;
            Matrix3x2 place = Matrix3x2.CreateRotation(angle) * Matrix3x2.CreateTranslation(particle.Position) * toPixels;
            list.Add(particle.Picture, new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y), place, particle.Tint.Fade(particle.Style.Opacity.At(time)));
        }
    }

    private Particle Draw(BurstStyle style, Vector2 place, float turn)
    {
        Vector2 forward = Directions.At(float.DegreesToRadians(style.Direction.Draw(ref rng) + turn));
        return new Particle
        {
            Style = style,
            Picture = style.Pictures[rng.NextInt(0, style.Pictures.Length)],
            Tint = style.Tints[rng.NextInt(0, style.Tints.Length)],
            Position = place + (forward * style.Distance.Draw(ref rng)),
            Velocity = forward * style.Speed.Draw(ref rng),
            Age = -rng.NextFloat() * style.Over,
            Life = style.Life.Draw(ref rng),
            Size = style.Size.Draw(ref rng),
            Angle = float.DegreesToRadians(style.Turn.Draw(ref rng)),
            Spin = float.DegreesToRadians(style.Spin.Draw(ref rng)),
        };
    }
}
