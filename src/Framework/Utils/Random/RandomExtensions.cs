using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Framework.Utils.Random;

/// <summary>Even draws for what needn't be repeatable, such as the flight of a coin.</summary>
public static class RandomExtensions
{
    private static readonly RandomSource Random = new();

    public static T RandomElement<T>(this IReadOnlyList<T> elements) => elements[Random.NextInt(elements.Count)];

    /// <summary>A number between the two components.</summary>
    public static float GetMinMaxRandom(this Vector2 vector) => (float)((Random.NextFloat() * ((double)vector.Y - vector.X)) + vector.X);

    public static Vector3 GetRandomPointOnCircle(float radius) => Point(radius, Random.NextFloat());

    /// <summary>A point of the ring between two distances; it needn't be spread evenly.</summary>
    public static Vector3 GetRandomPointInCircle(float radius, float min)
    {
        float distance = ((radius - min) * MathF.Sqrt(Random.NextFloat())) + min;
        return Point(distance, Random.NextFloat());
    }

    private static Vector3 Point(float distance, float turn)
    {
        (float sin, float cos) = MathF.SinCos(turn * MathF.Tau);
        return new Vector3(distance * cos, distance * sin, 0);
    }
}
