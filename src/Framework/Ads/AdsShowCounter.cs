using Keystave.Saves;

namespace Brightloom.Framework.Ads;

/// <summary>What this player's adverts came to, of all time.</summary>
public interface IAdsShowsCounter
{
    /// <summary>With the new total.</summary>
    event Action<double>? AdsLtvUpdated;

    /// <summary>How many were watched to their end.</summary>
    int AdsShows { get; }

    /// <summary>What they brought, in US dollars.</summary>
    double AdsLtv { get; }
}

/// <inheritdoc cref="IAdsShowsCounter"/>
[Saveable(typeof(IAdsShowsCounter), typeof(AdsShowCounter))]
public sealed class AdsShowCounter : Saveable<ShowCounterState>, IAdsShowsCounter
{
    public event Action<double>? AdsLtvUpdated;

    public int AdsShows { get; private set; }

    public double AdsLtv { get; private set; }

    public void Count(AdNetworkData data)
    {
        AdsShows++;
        AdsLtv += data.Revenue;
        ScheduleSave();
        AdsLtvUpdated.Raise(AdsLtv);
    }

    protected override ShowCounterState Serialize() => new() { AdsShows = AdsShows, AdsLtv = AdsLtv };

    protected override void Deserialize(ShowCounterState save, DateTime lastSaveTime) => (AdsShows, AdsLtv) = (save.AdsShows, save.AdsLtv);
}

public sealed class ShowCounterState : SaveComponent
{
    public override string Name => "AdsShowCounter";

    public int AdsShows { get; set; }

    public double AdsLtv { get; set; }
}
