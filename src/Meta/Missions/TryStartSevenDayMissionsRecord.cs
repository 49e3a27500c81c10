using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>Begins the missions of a player's first seven days. There are none yet.</summary>
public sealed class TryStartSevenDayMissionsRecord : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
