namespace Keystave.Saves;

/// <summary>A reason not to save.</summary>
public readonly record struct SaveBlockingContext(string Id)
{
    /// <summary>Holds from the start of the game until everything is loaded.</summary>
    public static SaveBlockingContext Initial { get; } = WithId("initial");

    public static SaveBlockingContext WithId(string id) => new(id);
}
