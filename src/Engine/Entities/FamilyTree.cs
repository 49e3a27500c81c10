/*
 * Keeps siblings as a doubly linked list threaded through their Family components, with the parent
 * holding both ends, so that adding and removing need no walk along the children. Attach refuses
 * cycles, has Detach unlink the child from its old parent, lets Join supply missing components,
 * then appends the child.
 */
namespace Brightloom.Engine.Entities;

/// <summary>Keeps the links between parents and children whole.</summary>
internal sealed class FamilyTree(World world)
{
    private readonly Components<Family> families = world.Of<Family>();

    internal bool Includes(Entity entity) => families.Has(entity);

    internal Entity ParentOf(Entity entity) => families.Has(entity) ? families[entity].Parent : Entity.None;

    internal Entity FirstChildOf(Entity entity) => families.Has(entity) ? families[entity].FirstChild : Entity.None;

    internal Children ChildrenOf(Entity entity) => new(families, FirstChildOf(entity));

    internal void Attach(Entity child, Entity parent)
    {
        // The walk starts at the parent itself, so an entity can't become its own child either.
        for (Entity above = parent; above != Entity.None; above = ParentOf(above))
        {
            if (above == child)
            {
                throw new EntityException($"{child} can't become a child of {parent}, which descends from it. Detach {parent} first.");
            }
        }

        Detach(child);
        // Both need a Family before the references below are taken, since the indexer throws
        // without one.
        Join(child);
        Join(parent);
        ref Family family = ref families[parent];
        ref Family own = ref families[child];
        own.Parent = parent;
        own.Previous = family.LastChild;
        if (family.LastChild == Entity.None)
        {
            family.FirstChild = child;
        }
        else
        {
            families[family.LastChild].Next = child;
        }

        family.LastChild = child;
    }

    internal void Detach(Entity child)
    {
        Entity parent = ParentOf(child);
        if (parent == Entity.None)
        {
            return;
        }

        ref Family own = ref families[child];
        ref Family above = ref families[parent];
        // With children A, B and C, detaching B sets A.Next to C and C.Previous to A; at either
        // end the parent's link changes instead.
        if (own.Previous == Entity.None)
        {
            above.FirstChild = own.Next;
        }
        else
        {
            families[own.Previous].Next = own.Next;
        }

        if (own.Next == Entity.None)
        {
            above.LastChild = own.Previous;
        }
        else
        {
            families[own.Next].Previous = own.Previous;
        }

        // FirstChild and LastChild stay, so the child keeps its own descendants.
        own.Parent = own.Previous = own.Next = Entity.None;
    }

    private void Join(Entity entity)
    {
        if (!families.Has(entity))
        {
            world.Add<Family>(entity);
        }
    }
}
