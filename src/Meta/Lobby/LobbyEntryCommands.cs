using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>Shows the day's bounties when there is something to collect. There are none yet.</summary>
public sealed class TryShowDailyBountiesCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Begins the gifts for a newcomer's first days. There are none yet.</summary>
public sealed class TryToStartRookieLoginGiftsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Begins the events that are due. There are none yet.</summary>
public sealed class PrepareEventsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
