namespace Brightloom.Engine.Entities;

/// <summary>Links an entity to its parent, its neighbours among the parent's children, and its own children.</summary>
internal struct Family
{
    public Entity Parent;
    public Entity Previous;
    public Entity Next;
    public Entity FirstChild;
    public Entity LastChild;
}
