using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>Brings the missions up to date, now and on every new day. There are none yet.</summary>
public sealed class RefreshMissionsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Brings the achievements up to date. There are none yet.</summary>
public sealed class RefreshAchievementsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Begins the missions of a player's first seven days. There are none yet.</summary>
public sealed class TryStartSevenDayMissionsRecord : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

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
