using Brightloom.Framework.Analytics;
using Brightloom.Framework.Configuration;
using Brightloom.Framework.FirstSession;
using Brightloom.Framework.ForceUpdate;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.Notifications.Permission;
using Brightloom.Framework.Notifications;
using Brightloom.Framework.RefreshTime;
using Brightloom.Framework.Sound;
using Brightloom.Framework.Time;
using Brightloom.Framework.Triggers;
using Brightloom.Framework.Ads;
using Brightloom.Vantra.Analytics.Performance;
using Brightloom.Vantra.Analytics;
using Brightloom.Vantra.App.Commands;
using Brightloom.Vantra.Flow;
using Brightloom.Vantra.Meta.Economy.Purchases;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Events;
using Brightloom.Vantra.Meta.Missions;
using Brightloom.Vantra.Tutorial;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.App;

/// <summary>Takes the game from running services to the lobby.</summary>
public interface IAppStarter
{
    /// <summary>Call it once. It returns at the first step that has to wait; the others follow by themselves.</summary>
    void Start();
}

/// <inheritdoc cref="IAppStarter"/>
internal sealed class AppStarter(IExecutor executor, LaunchProgress progress) : IAppStarter
{
    public void Start() => executor
        .Execute(progress.Watch<InitializePerformanceTunerCommand>())
        .AndThen(progress.Watch<SetupScreenSleepTimeOutCommand>())
        .AndThen(progress.Watch<TrackPerformanceLoadCommand>())
        .AndThen(progress.Watch<TrackVersionRunCommand>())
        .AndThen(progress.Watch<StartLoadingTrackingCommand>())

        // From here on there are texts, and from the next step on the settings that ship with the game.
        .AndThen(progress.Watch<LoadLocalizationCommand>())
        .AndThen(progress.Watch<ApplyLocalOnlyConfigsCommand>())
        .AndThen(progress.Watch<ProcessLauncherOptionsCommand>())
        .AndThen(progress.Watch<TryDeleteSaveCommand>())

        // Whatever changes by the day comes after the time.
        .AndThen(progress.Watch<ValidateTimeCommand>())
        .AndThen(progress.Watch<RegisterCloudAppInstanceCommand>())
        .AndThen(progress.Watch<SetupAnalyticalPlatformsCommand>())
        .AndThen(progress.Watch<StartFetchingConfigsCommand>())
        .AndThen(progress.Watch<ApplyFetchedConfigsCommand>())
        .AndThen(progress.Watch<CheckEpisodesCommand>())
        .AndThen(progress.Watch<SetRefreshTimeCommand>())
        .AndThen(progress.Watch<InitializeStoreCommand>())
        .AndThen(progress.Watch<SetupAnalyticalEventRoutersCommand>())

        // Nothing is written until the saves are unblocked, so a launch that stops can't harm them.
        .AndThen(progress.Watch<LoadSaveCommand>())
        .AndThen(progress.Watch<InitializeNewSaveablesCommand>())
        .AndThen(progress.Watch<StartSaveablesCommand>())
        .AndThen(progress.Watch<CheckForceUpdateCommand>())
        .AndThen(progress.Watch<SetupNotificationsCommand>())
        .AndThen(progress.Watch<InstallStandaloneObjectsCommand>())
        .AndThen(progress.Watch<SetupAnalyticsConfigsCommand>())
        .AndThen(progress.Watch<SetUpTriggersCommand>())
        .AndThen(progress.Watch<SetupLifetimePropertiesCommand>())
        .AndThen(progress.Watch<SetupUserPropertiesCommand>())
        .AndThen(progress.Watch<SetReadyAnalyticalPlatforms>())
        .AndThen(progress.Watch<PrepareEventsCommand>())
        .AndThen(progress.Watch<RefreshMissionsCommand>())
        .AndThen(progress.Watch<RefreshAchievementsCommand>())
        .AndThen(progress.Watch<PrepareSoundCommands>())
        .AndThen(progress.Watch<RemoveOldPurchaseHistoryCommand>())
        .AndThen(progress.Watch<ReportLoadingTimeCommand>())
        .AndThen(progress.Watch<TrackingConsentRequestCommand>())
        .AndThen(progress.Watch<InitializeAdsCommand>())
        .AndThen(progress.Watch<StopPerformanceLoadCommand>())
        .AndThen(progress.Watch<ReportActiveAbTestsCommand>())
        .AndThen(progress.Watch<UnblockSavesCommand>())

        .AndThen(progress.Watch<WaitForSubsceneLoadCommand>())
        .AndThen(progress.Watch<ShowCustomNotificationPopupCommand>())

        // A tutorial that starts here ends the launch: it plays its battle instead of going to the lobby.
        .AndThen(progress.Watch<TryStartTutorialOnFistSessionCommand>())
        .AndThen(progress.Watch<TryGivePendingTutorialRewards>())
        .AndThen(progress.Watch<SwitchToLobbyCommand>());
}

/// <summary>In the loading scene: begins the launch as soon as the scene is shown.</summary>
internal sealed class AppStarterView : Component
{
    [Inject]
    private IAppStarter AppStarter { get; set; } = null!;

    protected override void OnStart() => AppStarter.Start();
}
