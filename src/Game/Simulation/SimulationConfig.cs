namespace Brightloom.Vantra.Simulation;

/// <summary>What a simulation plays, and how: the file "simulation.json".</summary>
public sealed record SimulationConfig
{
    /// <summary>The id of the episode: "episode.workshop".</summary>
    public string LevelName { get; init; } = "";

    /// <summary>Of the episode's tables; empty for the usual one.</summary>
    public string LevelVariant { get; init; } = "";

    /// <summary>Only counts for a hero who dodges: no other one can fall.</summary>
    public int StartHp { get; init; }

    public int StartDef { get; init; }

    public int StartAttack { get; init; }

    /// <summary>Of the trial that is played, from 0; null for the night as it is.</summary>
    public int? TrialDifficulty { get; init; }

    /// <summary>How many steps the battle makes in one of the game.</summary>
    public float TimeScale { get; init; }

    /// <summary>Seconds between two rows of the damage table, at least 0.1; 0 for no rows.</summary>
    public float DamageExportFrequency { get; init; }

    /// <summary>The share of all experience that the hero gets at once. The rest comes when a boss is beaten.</summary>
    public float ExpToCollect { get; init; }

    /// <summary>Seconds until it counts.</summary>
    public float ExpCollectDelay { get; init; }

    /// <summary>The same seed gives the same run; 0 gives another one each time.</summary>
    public int SkillSelectionSeed { get; init; }

    public int LevelUpPeriodSeconds { get; init; }

    /// <summary>Part of the damage table's name.</summary>
    public int BuildNumber { get; init; }

    public SimulationMoveBehaviourType MoveBehaviourType { get; init; }

    public SimulationExperienceCollectType ExperienceCollectType { get; init; }

    /// <summary>Whoever runs after what lies about takes magnets first.</summary>
    public bool FocusOnMagnet { get; init; }
}

public enum SimulationMoveBehaviourType
{
    Standing,
    RunLeft,

    /// <summary>To skill boxes first; in a boss fight, to the boss.</summary>
    RunToNearestExp,

    /// <summary>As a player does: he also gathers, and chooses with sense. He has no more health than he is given, and may fall.</summary>
    Dodging,
}

public enum SimulationExperienceCollectType
{
    Normal,

    /// <summary>Besides, he rises by a level every <see cref="SimulationConfig.LevelUpPeriodSeconds"/>.</summary>
    EveryPeriod,

    /// <summary>Whatever lies in the arena comes to him.</summary>
    CollectAll,
}
