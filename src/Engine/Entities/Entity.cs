namespace Brightloom.Engine.Entities;

/// <summary>
/// A handle to one thing in a <see cref="World"/>. It stays safe to hold after that thing is gone: the number may be
/// used again, but with another generation.
/// </summary>
public readonly record struct Entity
{
    internal Entity(int id, int generation)
    {
        Id = id;
        Generation = generation;
    }

    /// <summary>Nobody: never exists, and commands on it do nothing.</summary>
    public static Entity None => default;

    internal int Id { get; }

    internal int Generation { get; }

    public override string ToString() => this == None ? "no entity" : $"entity {Id}.{Generation}";
}
