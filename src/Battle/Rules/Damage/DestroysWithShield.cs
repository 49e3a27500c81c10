namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>An item on the owner of a <see cref="Shield"/>: whom the shield takes along when it breaks.</summary>
public struct DestroysWithShield : IHoldsEntities
{
    public Entity Entity;

    public void Remap(TemplateCopies copies) => Entity = copies[Entity];
}
