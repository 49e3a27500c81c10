namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>How many cells of the spawn grid a newcomer takes up.</summary>
public readonly record struct SpawnableBounds(int Width, int Height)
{
    public override string ToString() => $"{Width}x{Height}";
}
