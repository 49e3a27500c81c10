namespace Brightloom.Engine.Entities;

/// <summary>The children of an entity in the order in which they were attached, for <c>foreach</c>.</summary>
public struct Children
{
    private readonly Components<Family> families;
    private Entity next;

    internal Children(Components<Family> families, Entity first)
    {
        this.families = families;
        next = first;
    }

    public Entity Current { get; private set; }

    public readonly Children GetEnumerator() => this;

    public bool MoveNext()
    {
        if (next == Entity.None)
        {
            return false;
        }

        Current = next;
        next = families[next].Next;
        return true;
    }
}
