/*
 * Carries the state of FirstSessionTracker between launches; with a SessionsAmount of 0,
 * Deserialize counts on from StartupAmount.
 */
using Keystave.Saves;

namespace Brightloom.Framework.FirstSession;

public sealed class FirstSessionSaveData : SaveComponent
{
    public override string Name => "FirstSession";

    public DateTime FirstSessionTime { get; set; }

    public int StartupAmount { get; set; }

    public int SessionsAmount { get; set; }
}
