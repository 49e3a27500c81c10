/*
 * Scales marked entities down evenly over the last 0.2 seconds of their lifetime, which it only
 * reads.
 */
namespace Brightloom.Vantra.Battle.Show.Looks;

public sealed class ShrinkAtEndSystem(World world) : EntitySystem(world)
{
    private const float Seconds = 0.2f;

    private readonly Query mortals = world.With<ShrinksAtEnd, EntityLifetime, Appearance>();
    private readonly Components<EntityLifetime> lifetimes = world.Of<EntityLifetime>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();

    protected override void OnUpdate()
    {
        foreach (EntityRow mortal in mortals)
        {
            float left = lifetimes[mortal].Value;
            if (left < Seconds)
            {
                // With 0.05 seconds left it has a quarter of its size. The floor of 0 keeps an
                // overdue lifetime from giving a negative size, which would turn the picture over.
                looks[mortal].Stretch = new Vector2(Math.Max(0, left / Seconds));
            }
        }
    }
}
