namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>
/// A weapon that calls other enemies: it marks the ground around its owner, and after a while they appear on the marks.
/// Times in seconds.
/// </summary>
public struct SummonEnemy
{
    /// <summary>Ids by which the values of the summons are found.</summary>
    public string Summoner, Name;

    public Template Summon;

    public Template Marker;

    /// <summary>How many come at a time.</summary>
    public int Amount;

    /// <summary>How far from the summoner they appear at most.</summary>
    public float SpawnRadius;

    /// <summary>The angle from one to the next, if they stand close around the summoner instead; 0 for anywhere.</summary>
    public float AngularOffset;

    /// <summary>From the summons to the next marks.</summary>
    public float SpawnCooldown;

    public float TimeBeforeNextCooldown;

    /// <summary>From the marks to the summons.</summary>
    public float SpawnDelay;

    public float TimeDelayBeforeSpawn;

    /// <summary>The marks are there, the summons are still to come.</summary>
    public bool IsSummoning;
}
