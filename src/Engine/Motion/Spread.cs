using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Motion;

/// <summary>From which values a particle draws its own; a single number leaves no choice.</summary>
public readonly record struct Spread(float Least, float Most)
{
    public static implicit operator Spread(float always) => new(always, always);

    public float Draw(ref Rng rng) => rng.NextFloat(Least, Most);
}
