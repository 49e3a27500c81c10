namespace Brightloom.Engine.Entities.Systems;

/// <summary>
/// Where a system runs within its group: <c>Place.First.After&lt;ReadInput&gt;()</c>. What concerns a system of another
/// group orders nothing.
/// </summary>
public sealed record Place
{
    private Place(int band) => Band = band;

    /// <summary>Before all that are not first themselves.</summary>
    public static Place First { get; } = new(0);

    public static Place Middle { get; } = new(1);

    /// <summary>After all that are not last themselves.</summary>
    public static Place Last { get; } = new(2);

    internal int Band { get; }

    internal Type[] Earlier { get; private init; } = [];

    internal Type[] Later { get; private init; } = [];

    public Place After<T>()
        where T : EntitySystem => this with { Earlier = [.. Earlier, typeof(T)] };

    public Place Before<T>()
        where T : EntitySystem => this with { Later = [.. Later, typeof(T)] };
}
