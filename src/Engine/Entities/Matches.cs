namespace Brightloom.Engine.Entities;

/// <summary>A stage of the search through a query's entities, 64 neighbouring slots at a time.</summary>
/// <param name="Word">Which 64 slots these are.</param>
/// <param name="Bits">The slots among them that match; none at the end of the search.</param>
/// <param name="Rest">The words that may have matches further on in the same summary.</param>
internal readonly record struct Matches(int Word, ulong Bits, ulong Rest)
{
    internal static Matches Start => new(-1, 0, 0);
}
