/*
 * Checks which triggerables a pulled trigger sets off, in what order, and how long they rest
 * afterwards. SetUp hands the rows and one instance of each letter to the processor and has to run
 * before Pull. Pull moves the clock, pulls and returns the names the letters wrote, so a test
 * compares plain text. The test class itself plays the clock, the session counter and the feature
 * set; the session number stays 2.
 */
using Brightloom.Framework.FirstSession;
using Brightloom.Framework.Tests.Analytics;
using Brightloom.Framework.Time;
using Brightloom.Framework.Triggers;
using Keystave;

namespace Brightloom.Framework.Tests.Triggers;

/// <summary>Two triggers, "door" and "window", and some letters that write themselves down when they are set off.</summary>
public sealed class TriggersTests : ITimeProvider, ISessionNumberProvider, IFeatureSet
{
    private readonly List<string> written = [];
    private readonly RecordedAnalytics analytics = new();
    private readonly TriggersProcessor triggers;

    public TriggersTests() => triggers = new TriggersProcessor(analytics, this);

    /// <summary>
    /// Empty accessors, because the number does not change in a test and the event is never raised.
    /// </summary>
    public event Action<int>? SessionNumberChanged
    {
        add { }
        remove { }
    }

    public event Action<bool>? SessionPaused
    {
        add { }
        remove { }
    }

    public DateTime CurrentTime { get; private set; } = new(2026, 5, 10);

    public int SessionsAmount => 2;

    IReadOnlyList<AppFeature> IFeatureSet.AllFeatures => [];

    /// <summary>Rows are written "letter", "letter priority" or "letter priority first-session".</summary>
    [Theory]
    [InlineData("B 2, A 1, C 2", 0, "A B C")]
    [InlineData("A, B, C", 2, "A B")]
    [InlineData("Nobody, A", 1, "A")]
    [InlineData("A 0 3, B 0 2", 0, "B")]
    [InlineData("NeverAfterA, A, NeverAfterA, B", 0, "NeverAfterA A B")]
    [InlineData("Hint, A, Hint, B", 1, "Hint A")]
    [InlineData("Broken, A, B", 1, "Broken A")]
    public async Task A_pull_sets_off_what_the_rows_say(string rows, int maxEvents, string expected)
    {
        // Lower priorities come first and equal ones keep the order of their rows, so "B 2, A 1, C
        // 2" gives "A B C". A maximum of 0 sets no limit. Neither a row without an instance, nor
        // an ad hoc letter, nor one that fails uses up the maximum. A first session of 3 keeps A
        // out, as the session is 2.
        SetUp(
            [new TriggerConfig("door", 0, maxEvents)],
            new TriggerablesConfig
            {
                Triggerables = [.. rows.Split(", ").Select(row => row.Split(' ')).Select(row => new TriggerableConfig(
                    row[0], "door", int.Parse(row.ElementAtOrDefault(1) ?? "0"), int.Parse(row.ElementAtOrDefault(2) ?? "0")))],
            });

        Assert.Equal(expected, await Pull("door", 0));
    }

    /// <summary>
    /// The pulls come at 0, 30, 30 and 100 seconds. With a rest of 100 the door is quiet at 30 and
    /// ready again at exactly 100. The rest and the limit of A count across both triggers, so after
    /// the door the window finds A resting or used up. A limit of 0 means never, unlike a maximum
    /// of 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 99, "A B, A B, A, A B")]
    [InlineData(100, 0, 99, "A B, , A, A B")]
    [InlineData(0, 60, 99, "A B, B, , A B")]
    [InlineData(0, 0, 2, "A B, A B, , B")]
    [InlineData(0, 0, 0, "B, B, , B")]
    public async Task Triggers_and_what_they_set_off_rest(int restOfDoor, int restOfA, int limitOfA, string expected)
    {
        SetUp(
            [new TriggerConfig("door", restOfDoor, 0), new TriggerConfig("window", 0, 0)],
            new TriggerablesConfig
            {
                Triggerables = [new("A", "door"), new("A", "window"), new("B", "door")],
                Cooldowns = new Dictionary<string, int> { ["A"] = restOfA },
                SessionLimits = new Dictionary<string, int> { ["A"] = limitOfA },
            });

        string[] pulls = [await Pull("door", 0), await Pull("door", 30), await Pull("window", 0), await Pull("door", 70)];

        Assert.Equal(expected, string.Join(", ", pulls));
        // A pull that sets off nothing still counts as activated; only the pull of a resting door
        // is not reported.
        Assert.Equal(restOfDoor == 0 ? 4 : 3, analytics.Events.Count(report => report.Key == "trigger_activated"));
    }

    AppFeature? IFeatureSet.GetFeatureById(string id) => null;

    T? IFeatureSet.GetFeature<T>()
        where T : class => null;

    private void SetUp(TriggerConfig[] configs, TriggerablesConfig triggerables)
    {
        var letters = new Instances<TriggerableAttribute, ITriggerable>(
            new A(written), new B(written), new C(written), new Hint(written), new NeverAfterA(written), new Broken(written));
        new SetUpTriggersCommand(new TriggersConfig { Triggers = configs }, triggerables, triggers, letters, null!, this, this).Execute(_ => { });
    }

    private async Task<string> Pull(string id, int secondsLater)
    {
        CurrentTime += TimeSpan.FromSeconds(secondsLater);
        written.Clear();
        await triggers.PullAndWaitForProcessing(new Trigger(id));
        return string.Join(' ', written);
    }

    private sealed record Trigger(string Id) : ITrigger;

    private abstract class Letter(List<string> written) : Triggerable
    {
        /// <summary>
        /// The rows name a letter by its class, so a renamed class no longer matches them.
        /// </summary>
        public override string Id => GetType().Name;

        public override bool IsReadyToBeTriggered(TriggerExecutionData data) => true;

        protected override Task ProcessInternal(ITrigger trigger, int order)
        {
            written.Add(Id);
            return Task.CompletedTask;
        }
    }

    private sealed class A(List<string> written) : Letter(written);

    private sealed class B(List<string> written) : Letter(written);

    private sealed class C(List<string> written) : Letter(written);

    private sealed class Hint(List<string> written) : Letter(written)
    {
        public override bool IsAdHoc => true;
    }

    private sealed class NeverAfterA(List<string> written) : Letter(written)
    {
        public override bool IsReadyToBeTriggered(TriggerExecutionData data) => !data.AlreadyExecuted<A>();
    }

    private sealed class Broken(List<string> written) : Letter(written)
    {
        protected override async Task ProcessInternal(ITrigger trigger, int order)
        {
            // Writes first and fails afterwards, so that the expected text shows the attempt.
            await base.ProcessInternal(trigger, order);
            throw new InvalidOperationException("It fails.");
        }
    }
}
