/*
 * Checks how the analytics hub passes events, purchases and properties to several trackers. The
 * constructor builds the hub with one event extractor and three extensions and registers three
 * recording trackers, the first of which throws on whatever it would write. The class is also the
 * hub's feature set, so a test can suspend analytics through the feature field. What a tracker
 * received is read from its Sent list, in order.
 */
using Brightloom.Framework.Analytics;
using Keystave;

namespace Brightloom.Framework.Tests.Analytics;

public class AnalyticsTests : IFeatureSet
{
    private readonly RecordingTracker broken = new("broken", throws: true);
    private readonly RecordingTracker first = new("first");
    private readonly RecordingTracker second = new("second");
    private readonly AnalyticsFeature feature = new();
    private readonly Framework.Analytics.Analytics analytics;

    public AnalyticsTests()
    {
        analytics = new Framework.Analytics.Analytics(
            this,
            new AnalyticalEventDataProvider(new Instances<EventDataExtractorAttribute, IAnalyticalEventDataExtractor>(new ShortMilestone())),
            new AnalyticsEventDataExtender(new Instances<EventDataExtensionAttribute, AnalyticsEventDataExtensionProvider>(
                new Extension("res_move", "type", "energy", ("type", "gold")),
                new Extension("res_move", "type", "gold", ("level", 3)),
                new Extension("res_move", "type", "energy", ("never", 1)))));
        // The broken tracker is registered first, so its exception comes before the others have
        // had their turn.
        foreach (RecordingTracker tracker in new[] { broken, first, second })
        {
            // Completed before registering, so these three count as initialized from the start;
            // the trackers of a later test are completed by hand.
            tracker.Initialized.SetResult();
            _ = analytics.RegisterPlatform(tracker);
        }
    }

    IReadOnlyList<AppFeature> IFeatureSet.AllFeatures => [feature];

    AppFeature? IFeatureSet.GetFeatureById(string id) => feature;

    T? IFeatureSet.GetFeature<T>()
        where T : class => feature as T;

    [Fact]
    public void A_tracker_that_fails_stops_neither_the_others_nor_the_game()
    {
        // Tracked before SetReady, yet expected first in the lists below: it is held back, not
        // lost.
        analytics.TrackGameEvent("launch", []);
        analytics.SetReady();
        analytics.TrackBusinessEvent("EUR", 10.00m, "7", "purchase", 2, []);
        analytics.SetUserProperty("level", 4);
        analytics.SetUserId("me");

        // The amount arrives as 10.00 x 0.85 = 8.5000, with four places because decimal
        // multiplication adds up the scales, and the nominal price as 2 x 0.7 = 1.4.
        string[] all = ["launch", "purchase 8.5000 EUR 1.4", "level is 4", "me"];
        Assert.Equal(all, first.Sent);
        Assert.Equal(all, second.Sent);
    }

    [Fact]
    public void An_event_is_extended_by_each_provider_with_what_those_before_it_added()
    {
        analytics.SetReady();
        analytics.TrackGameEvent("res_move", new() { ["type"] = "energy" });
        analytics.TrackGameEvent("other", new() { ["type"] = "energy" });

        Assert.Equal(["res_move type=gold level=3", "other type=energy"], first.Sent);
    }

    [Fact]
    public void A_suspended_feature_sends_nothing_but_remembers_properties()
    {
        var told = new List<string>();
        analytics.OnUserPropertyValueChanged += (key, _) => told.Add(key);
        analytics.SetReady();
        feature.SetSuspendedTo(true);
        var parameters = new Dictionary<string, object?> { ["type"] = "energy" };
        analytics.TrackGameEvent("res_move", parameters);
        analytics.SetUserProperty("level", 4);

        Assert.Empty(first.Sent);
        // The extensions write into the caller's own dictionary, and do so even while nothing is
        // sent.
        Assert.Equal(3, parameters["level"]);
        Assert.Equal(["level"], told);
    }

    [Fact]
    public void Events_wait_for_the_configuration_which_also_holds_for_late_trackers()
    {
        // Neither of these is initialized until after SetReady, so their configuration arrives
        // before they can work.
        var late = new RecordingTracker("late");
        var lateAndOff = new RecordingTracker("off");
        _ = analytics.RegisterPlatform(late);
        _ = analytics.RegisterPlatform(lateAndOff);
        analytics.TrackGameEvent("secret", []);
        analytics.TrackGameEvent("one", []);
        analytics.SetUpPlatforms(
        [
            new() { Id = "first", EventsBlacklist = ["secret"], UserPropertiesBlacklist = ["name"] },
            new() { Id = "second", IsDisabled = true },
            new() { Id = "late", EventsBlacklist = ["secret"] },
            new() { Id = "off", IsDisabled = true },
            new() { Id = "nobody" },
        ]);
        analytics.ResetBlacklistUserProperties();
        // The reset of a forbidden property goes out at once, without waiting for SetReady.
        Assert.Equal(["no name"], first.Sent);

        analytics.SetReady();
        late.Initialized.SetResult();
        lateAndOff.Initialized.SetResult();
        analytics.TrackGameEvent("two", []);
        analytics.TrackGameEvent("secret", []);
        analytics.SetUserProperty("name", "me");

        Assert.Equal(["no name", "one", "two"], first.Sent);
        // The late tracker gets neither "one", which was sent before it was initialized, nor
        // "secret". The name reaches it because only the first tracker's configuration forbids
        // that property.
        Assert.Equal(["two", "name is me"], late.Sent);
        Assert.Empty(second.Sent.Concat(lateAndOff.Sent));
    }

    [Fact]
    public void A_typed_event_can_have_a_form_of_its_own_for_one_kind_of_tracker()
    {
        analytics.SetReady();
        analytics.Track(new Milestone { ["level"] = 5 });
        analytics.Track(new Plain());

        // The extractor turns level 5 into the key "m5" without parameters; Plain has no extractor
        // and goes out under its own id.
        Assert.Equal(["m5", "plain"], first.Sent);
    }

    private sealed class Milestone : AnalyticalEvent
    {
        public override string Id => "milestone";
    }

    private sealed class Plain : AnalyticalEvent
    {
        public override string Id => "plain";
    }

    private sealed class ShortMilestone : AnalyticalEventDataExtractor<Milestone, RecordingTracker>
    {
        protected override AnalyticalEventData GetDataInternal(Milestone ev) => new($"m{ev["level"]}");
    }

    /// <summary>
    /// Applies to events with the given key whose data holds the value under the name, and then
    /// adds a single parameter.
    /// </summary>
    private sealed class Extension(string key, string name, string value, (string Name, object Value) adds) : KeyAnalyticsEventDataExtensionProvider
    {
        protected override string EventKey => key;

        public override Dictionary<string, object?> GetExtensionParams() => new() { [adds.Name] = adds.Value };

        protected override bool CanProvideForInternal(IReadOnlyDictionary<string, object?> data) => data.HasKeyWithValue(name, value);
    }
}
