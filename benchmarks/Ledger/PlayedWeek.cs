namespace Brightloom.Bench.Ledger;

/// <summary>What came of a week.</summary>
internal sealed record PlayedWeek
{
    public List<Evening> Evenings { get; } = [];

    /// <summary>The hour of play at which each night was won.</summary>
    public List<double> Won { get; } = [];

    /// <summary>By what reports call its source.</summary>
    public Dictionary<string, double> GoldBySource { get; } = [];

    /// <summary>In a row, in a night that wasn't won yet.</summary>
    public int MostDefeats { get; set; }
}

/// <summary>How a player stands at the end of a day.</summary>
internal sealed record Evening(int Level, int Attack, int Health, int Gold);
