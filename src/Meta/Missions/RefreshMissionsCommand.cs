using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>Brings the missions up to date, now and on every new day. There are none yet.</summary>
public sealed class RefreshMissionsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
