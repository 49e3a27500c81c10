namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Shoots where another weapon shoots.</summary>
public struct SyncTarget : IHoldsEntities
{
    public Entity Leader;

    public void Remap(TemplateCopies copies) => Leader = copies[Leader];
}
