namespace Brightloom.Vantra.Battle.Rules.Damage;

/// <summary>Ends when any <see cref="Shield"/> of this name breaks.</summary>
public struct DestroyWithShield
{
    public string Name;
}
