namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>An item on a weapon: what appears where it stands whenever it has fired so many times.</summary>
public struct SpawnOnCooldown
{
    public Template Template;

    public int Every;

    /// <summary>Counts shots instead of salvos.</summary>
    public bool CountsShots;
}
