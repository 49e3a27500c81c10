namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>Ends some frames after that entity has.</summary>
public struct DestroyWith : IHoldsEntities
{
    public Entity Entity;

    public void Remap(TemplateCopies copies) => Entity = copies[Entity];
}
