namespace Brightloom.Engine.Entities;

/// <summary>Leads from the parts of a template to those of the copy being made.</summary>
public readonly ref struct TemplateCopies
{
    private readonly ReadOnlySpan<Entity> copies;

    internal TemplateCopies(ReadOnlySpan<Entity> copies) => this.copies = copies;

    /// <summary>The copy of a template's part; any other entity stays itself.</summary>
    public Entity this[Entity entity] => entity.Generation == Template.PartGeneration ? copies[entity.Id] : entity;
}
