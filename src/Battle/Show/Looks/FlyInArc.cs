namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Seems to rise and fall on its way to its target. On the ground it flies straight, as its shadow shows.</summary>
public struct FlyInArc
{
    /// <summary>Of the whole way.</summary>
    public float Length;
}
