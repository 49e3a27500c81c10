/*
 * Goes through the frame's hits on enemies and bursts a spark at those that are far enough from
 * the hero and from sparks still glowing. Accepted places go into a ring with the time at which
 * they end, and HasRoom reads that ring for the hits that follow, even in the same frame.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>A spark where a blow lands. Where one glows already, a storm of blows adds no other.</summary>
public sealed class SparkAtHitsSystem(World world, Particles particles, IPictures pictures) : EntitySystem(world)
{
    /// <summary>
    /// At 60 frames a second a spark lives for about 6 frames, so some 18 glow at once and fit into
    /// the ring of 24.
    /// </summary>
    private const int MostInFrame = 3;
    private const float Seconds = 0.1f;

    /// <summary>Sparks keep off the hero and off each other by this much, in world units.</summary>
    private const float HerosRoom = 1.5f;
    private const float OwnRoom = 1.3f;

    private readonly BurstStyle spark = new()
    {
        Pictures = [pictures.Get("Battle/hit")],
        Count = 1,
        Speed = default,
        Life = new(Seconds, Seconds),
        Size = new(1.2f, 1.6f),
        Growth = Curve.Through((0, 0.5f), (0.4f, 1), (1, 0.9f)),
        Opacity = Curve.Through((0, 1), (0.7f, 1), (1, 0)),
    };

    private readonly DamageOnCollisionSystem damage = world.Systems.Get<DamageOnCollisionSystem>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    /// <summary>The latest sparks, in a ring.</summary>
    private readonly (Vector2 Place, double End)[] glowing = new (Vector2, double)[24];
    private int next;

    protected override void OnUpdate()
    {
        int left = MostInFrame;
        Vector2 hero = players.Count > 0 ? players.Single().Position : default;
        foreach (ref readonly VisualHit hit in damage.Hits)
        {
            // Distances are compared as squares, which spares the roots. The search through the
            // ring comes last, so it runs only for hits that pass the rest.
            if (left > 0 && hit.HitTeam == TeamId.Enemy && Vector2.DistanceSquared(hit.Position, hero) > HerosRoom * HerosRoom && HasRoom(hit.Position))
            {
                left--;
                glowing[next] = (hit.Position, World.Now + Seconds);
                // Starts over after the last place and so overwrites the oldest spark.
                next = (next + 1) % glowing.Length;
                particles.Burst(spark, hit.Position);
            }
        }
    }

    private bool HasRoom(Vector2 place)
    {
        foreach ((Vector2 other, double end) in glowing)
        {
            if (end > World.Now && Vector2.DistanceSquared(place, other) < OwnRoom * OwnRoom)
            {
                return false;
            }
        }

        return true;
    }
}
