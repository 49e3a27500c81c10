namespace Brightloom.Bench.Ledger;

/// <summary>What came of a player's first weeks.</summary>
internal sealed record PlayedMonth
{
    public required double MinutesPerDay { get; init; }

    public List<Evening> Evenings { get; } = [];

    /// <summary>The hour of play at which each night was won.</summary>
    public List<double> Won { get; } = [];

    /// <summary>Those of the first week that weren't reached yet when their day opened, from the second on.</summary>
    public List<string[]> GoalsAhead { get; } = [];

    /// <summary>Those that weren't reached when the week was over.</summary>
    public string[] MissedGoals { get; set; } = [];

    /// <summary>By what reports call its source.</summary>
    public Dictionary<string, double> GoldBySource { get; } = [];

    /// <summary>In a row, in a night that wasn't won yet.</summary>
    public int MostDefeats { get; set; }
}

/// <summary>How a player stands at the end of a day.</summary>
internal sealed record Evening(int Level, int Attack, int Health, int Gold);
