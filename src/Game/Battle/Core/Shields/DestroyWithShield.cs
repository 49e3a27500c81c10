namespace Brightloom.Vantra.Battle.Core.Shields;

/// <summary>Ends when any <see cref="Shield"/> of this name breaks.</summary>
public struct DestroyWithShield
{
    public string Name;
}
