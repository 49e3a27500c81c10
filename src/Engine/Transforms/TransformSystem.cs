/*
 * Turns each local transform into a world transform, in three passes whose order matters. Entities
 * without a world transform first get an unmoved one, so that the later passes can write to it.
 * Those without a family are then placed from their own values alone. Families come last, walked
 * from the top down, because a child's place is carried from its parent's fresh one.
 */
using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Entities.Systems;

namespace Brightloom.Engine.Transforms;

/// <summary>Places everything that has a <see cref="LocalTransform"/> in the world, parents before their children.</summary>
public sealed class TransformSystem(World world) : EntitySystem(world)
{
    private readonly Query unplaced = world.With<LocalTransform>().Without<WorldTransform>();
    private readonly Query alone = world.With<LocalTransform, WorldTransform>().Without<Family>();
    private readonly Query related = world.With<LocalTransform, WorldTransform, Family>();
    private readonly Components<LocalTransform> locals = world.Of<LocalTransform>();
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<VisualScale> visualScales = world.Of<VisualScale>();

    protected override void OnUpdate()
    {
        GivePlaces();
        foreach (EntityRow e in alone)
        {
            // By reference, so that what PutBack writes is already seen when the place is worked
            // out below.
            ref LocalTransform local = ref locals[e];
            if (!local.IsFinite)
            {
                PutBack(e);
            }

            places[e] = WorldTransform.Of(local, visualScales.Has(e) ? visualScales[e].Value : Vector2.One);
        }

        foreach (EntityRow e in related)
        {
            // Only the top of a family starts a walk; a parent without a place counts as none.
            if (!places.Has(World.ParentOf(e)))
            {
                PlaceFamily(e, WorldTransform.Unmoved);
            }
        }
    }

    private void GivePlaces()
    {
        // Gathered first and played after the loop, as each addition takes an entity out of the
        // query being walked.
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow e in unplaced)
        {
            commands.Add(e, WorldTransform.Unmoved);
        }

        commands.Play();
    }

    private void PlaceFamily(Entity entity, in WorldTransform parent)
    {
        if (!locals[entity].IsFinite)
        {
            PutBack(entity);
        }

        Vector2 visualScale = visualScales.TryGet(entity, out VisualScale visual) ? visual.Value : Vector2.One;
        WorldTransform place = places[entity] = parent.Carry(locals[entity], visualScale);
        foreach (Entity child in World.ChildrenOf(entity))
        {
            if (locals.Has(child) && places.Has(child))
            {
                PlaceFamily(child, place);
            }
        }
    }

    /// <summary>One odd number would spread to whoever aims at or follows this entity: say so once and undo it.</summary>
    private void PutBack(Entity entity)
    {
        Log.Error(
            "A transform isn't a number. Look for a division by zero, such as the direction between two equal points, in what "
            + $"moves it. It's put back. {World.Describe(entity)}");
        // The place isn't overwritten yet, so a root returns to its last position; a child lands
        // on its parent, at offset 0. Both lose their turn and size: angle 0, scale 1.
        locals[entity] = LocalTransform.At(World.ParentOf(entity) == Entity.None ? places[entity].Position : Vector3.Zero);
    }
}
