/*
 * Plays a player's leaving, return and second leaving, and checks which notices are planned and
 * what is logged about them. The test class itself serves as the game's clock and as its notice
 * service: pausing the app fills planned, and the test sets now and clicked before it resumes the
 * app. The reports are read from events.log after the services are disposed.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Notifications;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Localization;
using Brightloom.Framework.Notifications;
using Brightloom.Vantra.App;
using Brightloom.Vantra.Meta.Energy;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Watch;
using Keystave.Commands;
using Keystave.Configuration;
using Keystave.Saves;
using Keystave.Scenes;

namespace Brightloom.Vantra.Tests.Notifications;

public sealed class NotificationsTests : TimeProvider, INotices
{
    private readonly UserFolder folder = UserFolder.Temporary();
    private DateTimeOffset now = new(2026, 5, 10, 12, 0, 0, TimeSpan.Zero);
    private IReadOnlyList<Notice> planned = [];
    private Notice? clicked;

    public bool IsClicked => clicked is not null;

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override DateTimeOffset GetUtcNow() => now;

    /// <summary>
    /// Elapsed time comes from the same field as the date, so setting now moves both;
    /// TimestampFrequency is in ticks to match.
    /// </summary>
    public override long GetTimestamp() => now.Ticks;

    [Fact]
    public void A_player_who_leaves_is_called_back_and_their_return_is_reported()
    {
        var loop = new GameLoop(Platform.Headless() with { Notices = this, Time = this, Folder = folder });
        using (var services = new SceneContexts(loop.Scenes))
        {
            Assert.True(GameStart.Begin(loop));
            services.Newest!.Resolve<IExecutor>().Execute<LoadLocalizationCommand>()
                .AndThen<ApplyLocalOnlyConfigsCommand>()
                .AndThen<SetupAnalyticalPlatformsCommand>()
                .AndThen<StartFetchingConfigsCommand>()
                .AndThen<ApplyFetchedConfigsCommand>()
                .AndThen<SetupAnalyticalEventRoutersCommand>()
                .AndThen<SetupNotificationsCommand>()
                .AndThen<SetReadyAnalyticalPlatforms>();

            var energyConfig = (EnergyConfig)services.Newest.Resolve<IEnergyConfig>();
            energyConfig.Max = 5;
            energyConfig.RefreshSeconds = 600;
            var energy = (ISaveable)services.Newest.Resolve<IEnergy>();
            energy.Deserialize(new EnergySaveData { Value = 3, NextRestoreTime = now.UtcDateTime.AddMinutes(4) }, default);
            energy.Start();
            ((ISaveable)services.Newest.Resolve<ICurrentEpisodeProvider>()).Deserialize(new EpisodesProgressionSaveData { Stage = 3 }, default);
            ((ISaveable)services.Newest.Resolve<IWatch>()).Deserialize(new WatchSaveData { LastCollectionTime = now.UtcDateTime.AddHours(-7) }, default);

            // Energy is at 3 of 5 with the next point in 4 minutes and the last one 10 minutes
            // later: full at 12:14. The watch began at 05:00 and is full after 8 hours, at 13:00.
            // With UTC as the local zone, 08:00 does not depend on the machine.
            loop.App.SetPaused(true);
            Assert.Equal(
                [
                    "energy_full 05-10 12:14",
                    "watch_full 05-10 13:00",
                    "refresh_time 05-11 08:00",
                    "1d_return 05-11 12:00",
                    "refresh_time 05-12 08:00",
                    "refresh_time 05-13 08:00",
                ],
                planned.Select(notice => $"{notice.Id} {notice.Time:MM-dd HH:mm}"));
            Assert.All(planned, notice =>
            {
                Assert.DoesNotContain("[", notice.Title + notice.Text);
                Assert.True(loop.Platform.Resources.Has($"Art/{notice.Icon}.svg"));
            });

            // The player comes back at 12:05 the next day, 5 minutes after the 1d_return notice
            // and by a click on it. Both fields must be set before the app resumes.
            now = planned[3].Time.AddMinutes(5);
            clicked = planned[3];
            loop.App.SetPaused(false);

            loop.App.SetPaused(true);
            // Energy and watch are full by now, so neither has anything left to announce.
            Assert.Equal(["refresh_time", "1d_return", "refresh_time", "refresh_time"], planned.Select(notice => notice.Id));
            now = planned[0].Time;
            loop.App.Close();
        }

        string[] reports = Array.FindAll(File.ReadAllLines(folder.PathOf("events.log")), line => line.Contains("notification_status"));
        Assert.Equal(5, reports.Length);
        // Four notices were due by the first return, hence the amount 4. refresh_time came 4 hours
        // before it and converts neither way; 1d_return came 5 minutes before it and was clicked.
        // The last report is for a notice due at the very moment of closing, so it converts by
        // timer without a click.
        Assert.Contains("push_id: refresh_time, type: local, is_converted: 0, is_converted_by_timer: 0, push_sent_amount: 4", reports[2]);
        Assert.Contains("push_id: 1d_return, type: local, is_converted: 1, is_converted_by_timer: 1, push_sent_amount: 4", reports[3]);
        Assert.Contains("push_id: refresh_time, type: local, is_converted: 0, is_converted_by_timer: 1, push_sent_amount: 1", reports[4]);
    }

    void INotices.Plan(IReadOnlyList<Notice> notices) => planned = notices;

    void INotices.Clear()
    {
    }

    /// <summary>
    /// Hands a click out once; the next call gives null, so one click is not taken for two.
    /// </summary>
    Notice? INotices.TakeClicked() => Interlocked.Exchange(ref clicked, null);
}
