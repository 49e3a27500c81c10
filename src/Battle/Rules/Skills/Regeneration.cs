namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>Heals the hero again and again, beginning at once.</summary>
public struct Regeneration
{
    /// <summary>Seconds between two times.</summary>
    public float Cooldown;

    /// <summary>Of his full health.</summary>
    public float Percent;

    /// <summary>Seconds until the next time.</summary>
    public float Timer;
}
