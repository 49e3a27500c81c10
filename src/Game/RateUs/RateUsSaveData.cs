using Keystave.Saves;

namespace Brightloom.Vantra.RateUs;

public sealed class RateUsSaveData : SaveComponent
{
    public override string Name => "RateUs";

    /// <summary>The player was asked, whatever they answered.</summary>
    public bool IsRated { get; set; }

    public int CumulativeShows { get; set; }
}
