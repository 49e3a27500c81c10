using Keystave.Configuration;

namespace Brightloom.Vantra.RateUs;

[Config("rate_us", typeof(RateUsConfig))]
public interface IRateUsConfig
{
    /// <summary>The player is asked when this is the last episode they opened.</summary>
    int EpisodeToShow { get; }
}
