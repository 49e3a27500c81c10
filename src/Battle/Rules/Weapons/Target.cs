namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Where a weapon shoots: in a direction if it has one, else at an entity, else at a point.</summary>
public struct Target : IHoldsEntities
{
    public Vector2 Direction;

    public Entity Entity;

    /// <summary>Of the entity, when it was chosen.</summary>
    public float SquaredDistance;

    public Vector2? Point;

    public readonly bool IsSet => Direction != Vector2.Zero || Entity != Entity.None || Point is not null;

    public void Remap(TemplateCopies copies) => Entity = copies[Entity];
}
