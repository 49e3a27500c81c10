/*
 * Carries the whole seconds played in stages from one session to the next.
 */
using Keystave.Saves;

namespace Brightloom.Vantra.Analytics.CoreTime;

public sealed class CoreTimeTrackerSaveData : SaveComponent
{
    public override string Name => "CoreTimeTracking";

    public int SecondsPlayedInCore { get; set; }
}
