namespace Brightloom.Engine.Entities;

/// <summary>A mistake in the use of entities; the message says what to do instead.</summary>
public sealed class EntityException(string message) : InvalidOperationException(message)
{
    internal static EntityException Gone(Entity entity) => new(entity == Entity.None
        ? "There is no entity here (Entity.None). Ask world.Exists first."
        : $"{entity} no longer exists, or its command buffer hasn't been played yet. Ask world.Exists first.");

    internal static EntityException InsideLoop() => new(
        "Entities and their sets of components can't change while a query loop runs. Record the change in a command buffer, "
        + "which is played after the loop.");
}
