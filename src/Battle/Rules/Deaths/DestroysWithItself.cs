namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>An item on an entity: whom it takes along when it ends.</summary>
public struct DestroysWithItself : IHoldsEntities
{
    public Entity Entity;

    public void Remap(TemplateCopies copies) => Entity = copies[Entity];
}
