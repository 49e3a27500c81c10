namespace Brightloom.Vantra.Meta.Watch;

public sealed class WatchRecord : ICsvRecord
{
    public int Episode { get; set; }

    /// <summary>Gold for each minute.</summary>
    public int GoldMin { get; set; }

    /// <summary>Experience for each minute.</summary>
    public int ExpMin { get; set; }
}
