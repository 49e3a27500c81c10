namespace Brightloom.Engine.Entities;

/// <summary>
/// A component with entities in its fields: when a template is copied, those that stand for a part of the template must
/// become the parts of the copy.
/// </summary>
public interface IHoldsEntities
{
    /// <summary>Passes each field through the map: <c>Barrel = copies[Barrel]</c>.</summary>
    void Remap(TemplateCopies copies);
}
