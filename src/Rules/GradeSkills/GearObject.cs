namespace Brightloom.Vantra.Battle.Rules.GradeSkills;

/// <summary>What grade skills put into the arena.</summary>
public enum GearObject
{
    /// <summary>Pins fly in all directions.</summary>
    PinRing,

    /// <summary>Throws back whoever stands near.</summary>
    Thump,

    /// <summary>Burns on the ground for a while.</summary>
    Flame,

    /// <summary>Stay around the hero; whoever is caught in them can hardly move.</summary>
    LooseThreads,
}

public interface IGearTemplates
{
    Template Get(GearObject gear);
}
