using System.Numerics;
using Brightloom.Engine.Maths;

namespace Brightloom.Engine.Physics;

/// <summary>
/// Bodies that press against each other. Every step undoes a part of each overlap, a few times in turn, so that a push
/// travels through a crowd and dies down instead of bouncing back.
/// </summary>
internal sealed class Crowd
{
    private const int Rounds = 2;
    private const float Softness = 0.2f;

    /// <summary>The speed with which even a standing body makes room.</summary>
    private const float Lean = 1;

    private Contact[] contacts = [];
    private int count;

    public void Clear() => count = 0;

    public void Add(ColliderList colliders, int a, int b)
    {
        if (colliders.IsRound(a, out Vector2 centerOfA, out float radiusOfA) && colliders.IsRound(b, out Vector2 centerOfB, out float radiusOfB))
        {
            Vector2 offset = centerOfB - centerOfA;
            float radii = radiusOfA + radiusOfB;
            if ((colliders.Positions[b] - colliders.Positions[a] + offset).LengthSquared() < radii * radii)
            {
                Capacity.For(count + 1, ref contacts);
                contacts[count++] = new Contact(a, b, offset, radii, ShareOfFirst(colliders, a, b));
            }

            return;
        }

        float gap = colliders.Gap(a, b, default, out Vector2 away, out _);
        if (gap < 0)
        {
            float shareOfA = ShareOfFirst(colliders, a, b);
            colliders.Positions[a] += away * (gap * Softness * shareOfA);
            colliders.Positions[b] -= away * (gap * Softness * (1 - shareOfA));
        }
    }

    public void PushApart(Vector2[] positions)
    {
        for (int round = 0; round < Rounds; round++)
        {
            foreach (ref readonly Contact contact in contacts.AsSpan(0, count))
            {
                Vector2 between = positions[contact.B] - positions[contact.A] + contact.Offset;
                float distance = between.LengthSquared();
                if (distance >= contact.Radii * contact.Radii)
                {
                    continue;
                }

                distance = MathF.Sqrt(distance);

                // Two in the very same spot part in a direction of their own, or a whole pile would stay one line.
                Vector2 away = distance > 1e-4f ? between / distance : Directions.At((contact.A + contact.B) * 2.4f);
                Vector2 push = away * ((contact.Radii - distance) * Softness);
                positions[contact.A] -= push * contact.ShareOfA;
                positions[contact.B] += push * (1 - contact.ShareOfA);
            }
        }
    }

    /// <summary>
    /// How much of the way a goes. The smaller one goes farther, and so does the one who pushes: whoever walks into a
    /// standing neighbour is held back and doesn't shove it on. Otherwise the pressure of all rows behind would add up at
    /// the front and crush it.
    /// </summary>
    private static float ShareOfFirst(ColliderList colliders, int a, int b)
    {
        if (!colliders.Filters[a].Notices(colliders.Filters[b]))
        {
            return 0;
        }

        if (!colliders.Filters[b].Notices(colliders.Filters[a]))
        {
            return 1;
        }

        ref Placed first = ref colliders.All[a], second = ref colliders.All[b];
        Vector2 between = colliders.Positions[b] - colliders.Positions[a];
        between /= between.Length() + 1e-6f;
        float yieldOfA = (Math.Max(Vector2.Dot(first.Velocity, between), 0) + Lean) * (second.Area + 1e-6f);
        float yieldOfB = (Math.Max(-Vector2.Dot(second.Velocity, between), 0) + Lean) * (first.Area + 1e-6f);
        return yieldOfA / (yieldOfA + yieldOfB);
    }

    private readonly record struct Contact(int A, int B, Vector2 Offset, float Radii, float ShareOfA);
}
