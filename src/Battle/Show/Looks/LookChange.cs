using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Lets an <see cref="Appearance"/> grow, shrink or change its colour over a time; then it is taken away.</summary>
public struct LookChange(float seconds)
{
    public float Seconds = seconds;

    /// <summary>Seconds before it begins; until then the entity looks as at the beginning.</summary>
    public float Delay;

    public float Elapsed;

    public float FromSize = 1;

    public float ToSize = 1;

    public Ease Growth = Ease.OutCubic;

    public Color FromTint = Color.White;

    public Color ToTint = Color.White;

    /// <summary>The entity ends with it.</summary>
    public bool EndsEntity;
}

public sealed class LookChangeSystem(World world) : EntitySystem(world, world.With<LookChange, Appearance>())
{
    private readonly Components<LookChange> changes = world.Of<LookChange>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    private readonly BeginFrame beginFrame = world.Systems.Get<BeginFrame>();

    protected override void OnUpdate()
    {
        foreach (EntityRow row in Entities)
        {
            ref LookChange change = ref changes[row];
            float share = change.Seconds > 0 ? Math.Clamp((change.Elapsed - change.Delay) / change.Seconds, 0, 1) : 1;
            looks[row].Stretch = new Vector2(float.Lerp(change.FromSize, change.ToSize, Easing.At(change.Growth, share)));
            looks[row].Tint = Color.Mix(change.FromTint, change.ToTint, share);
            change.Elapsed += Delta;
            if (share < 1)
            {
                continue;
            }

            beginFrame.CreateBuffer().Remove<LookChange>(row);
            if (change.EndsEntity)
            {
                beginFrame.CreateBuffer().Add(row, new DestroyEntityTag { SkipAnimation = true, DoNotProduceDrops = true });
            }
        }
    }
}

/// <summary>In the last moment of its lifetime it becomes smaller and smaller, so that nothing disappears with a jerk.</summary>
public struct ShrinksAtEnd;

public sealed class ShrinkAtEndSystem(World world)
    : EntitySystem(world, world.With<ShrinksAtEnd, EntityLifetime, Appearance>())
{
    private const float Seconds = 0.2f;

    private readonly Components<EntityLifetime> lifetimes = world.Of<EntityLifetime>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();

    protected override void OnUpdate()
    {
        foreach (EntityRow mortal in Entities)
        {
            float left = lifetimes[mortal].Value;
            if (left < Seconds)
            {
                looks[mortal].Stretch = new Vector2(Math.Max(0, left / Seconds));
            }
        }
    }
}
