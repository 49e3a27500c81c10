using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;

namespace Brightloom.Engine.Transforms;

/// <summary>Places everything that has a <see cref="LocalTransform"/> in the world, parents before their children.</summary>
public sealed class TransformSystem(World world) : EntitySystem(world)
{
    private readonly Query all = world.With<LocalTransform, WorldTransform>();
    private readonly Query unplaced = world.With<LocalTransform>().Without<WorldTransform>();
    private readonly Components<LocalTransform> locals = world.Of<LocalTransform>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<VisualScale> visualScales = world.Of<VisualScale>();

    protected override void OnUpdate()
    {
        GivePlaces();
        foreach (Row e in all)
        {
            Entity parent = World.ParentOf(e);
            if (!places.Has(parent))
            {
                Place(e, WorldTransform.Unmoved);
            }
        }
    }

    private void GivePlaces()
    {
        if (unplaced.IsEmpty)
        {
            return;
        }

        CommandBuffer commands = World.CreateBuffer();
        foreach (Row e in unplaced)
        {
            commands.Add<WorldTransform>(e);
        }

        commands.Play();
    }

    private void Place(Entity entity, in WorldTransform parent)
    {
        ref LocalTransform local = ref locals[entity];
        ref WorldTransform place = ref places[entity];
        if (!float.IsFinite(local.Position.X + local.Position.Y + local.Position.Z + local.Angle + local.Scale))
        {
            Log.Error($"A transform isn't a number; look for a division by zero, such as the direction between two equal points. {World.Describe(entity)}");
            local = LocalTransform.At(World.ParentOf(entity) == Entity.None ? place.Position : Vector3.Zero);
        }

        place = parent.Carry(local, visualScales.TryGet(entity, out VisualScale visual) ? visual.Value : Vector2.One);
        foreach (Entity child in World.ChildrenOf(entity))
        {
            if (locals.Has(child) && places.Has(child))
            {
                Place(child, place);
            }
        }
    }
}
