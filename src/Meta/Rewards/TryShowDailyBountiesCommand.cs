using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Rewards;

/// <summary>Shows the day's bounties when there is something to collect. There are none yet.</summary>
public sealed class TryShowDailyBountiesCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
