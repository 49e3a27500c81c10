namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>On a part that sits on its owner's head, however he is squashed.</summary>
/// <param name="height">Of the head above the owner's middle, as a share of his size.</param>
public struct Headwear(float height)
{
    public float Height = height;
}

public sealed class KeepHeadwearOnSystem(World world) : EntitySystem(world, world.With<Headwear, LocalTransform>())
{
    private readonly Components<Headwear> hats = world.Of<Headwear>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        foreach (EntityRow hat in Entities)
        {
            Entity owner = World.ParentOf(hat);
            if (looks.Has(owner))
            {
                ref readonly Appearance look = ref looks[owner];
                float aboveFeet = (Appearance.Feet + hats[hat].Height) * look.Stretch.Y;
                transforms[hat].Position.Y = look.Raise + ((aboveFeet - Appearance.Feet) * look.Size);
            }
        }
    }
}
