using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Missions;

/// <summary>Brings the achievements up to date. There are none yet.</summary>
public sealed class RefreshAchievementsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
