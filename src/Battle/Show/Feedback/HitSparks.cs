using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>A spark where a blow lands, at no more places at once than can be seen.</summary>
public sealed class SparkAtHitsSystem(World world, Particles particles, IPictures pictures) : EntitySystem(world)
{
    private const int MostInFrame = 3;

    /// <summary>Sparks keep off the hero by this much, in world units.</summary>
    private const float HerosRoom = 1;

    private readonly BurstStyle spark = new()
    {
        Pictures = [pictures.Get("Battle/hit")],
        Count = 1,
        Speed = default,
        Life = new(0.1f, 0.1f),
        Size = new(1.2f, 1.6f),
        Growth = Curve.Through((0, 0.5f), (0.4f, 1), (1, 0.9f)),
        Opacity = Curve.Through((0, 1), (0.7f, 1), (1, 0)),
    };

    private readonly DamageOnCollisionSystem damage = world.Systems.Get<DamageOnCollisionSystem>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();

    protected override void OnUpdate()
    {
        int left = MostInFrame;
        Vector2 hero = players.Count > 0 ? players.Single().Position : default;
        foreach (ref readonly VisualHit hit in damage.Hits)
        {
            if (left > 0 && hit.HitTeam == TeamId.Enemy && Vector2.DistanceSquared(hit.Position, hero) > HerosRoom * HerosRoom)
            {
                left--;
                particles.Burst(spark, hit.Position);
            }
        }
    }
}
