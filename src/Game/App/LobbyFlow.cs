/*
 * Resets the clock's speed and then runs one chain of commands on entering the lobby; each waits
 * until the one before has reported its end, so one that never reports holds back the rest.
 */
using Brightloom.Vantra.App.Commands;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Gifts.DailyBounties;
using Brightloom.Vantra.Meta.Gifts.RookieLogin;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.RateUs;
using Brightloom.Vantra.Tutorial;

namespace Brightloom.Vantra.App;

/// <inheritdoc cref="ILobbyFlow"/>
internal sealed class LobbyFlow(IExecutor executor, FrameClock clock) : ILobbyFlow
{
    public void OnEnteredLobby()
    {
        // Developers may have made the last battle faster.
        clock.Scale = 1;
        // The annotation comes first, so that the work of the later commands is already measured
        // as lobby time.
        executor
            .Execute<SetLobbyPerformanceAnnotationCommand>()
            .AndThen<PlayLobbyMusicCommand>()
            .AndThen<ProcessLastBattleCommand>()
            .AndThen<PullWelcomeTriggerCommand>()
            .AndThen<HideFeatureAnchorBeforeTutorialCommand>()
            .AndThen<TryStartTutorialInLobbyCommand>()
            .AndThen<TryShowRateUsCommand>()
            .AndThen<TryShowDailyBountiesCommand>()
            .AndThen<TryStartSevenDayMissionsRecord>()
            .AndThen<TryToStartRookieLoginGiftsCommand>();
    }
}
