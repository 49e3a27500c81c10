/*
 * Carries the episode number that RateUsRunner compares with the last opened episode.
 */
using Keystave.Configuration;

namespace Brightloom.Vantra.RateUs;

public sealed class RateUsConfig : ConfigFile, IRateUsConfig
{
    public int EpisodeToShow { get; set; }
}
