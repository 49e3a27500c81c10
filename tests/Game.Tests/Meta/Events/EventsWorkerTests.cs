/*
 * Runs the events worker through several starts of the game and checks which stalls it offers and
 * what they remember. The test class itself is the worker's config and clock, so Visit sets the
 * time and then builds a new worker on it. What one visit serializes into the save field is what
 * the next one restores, and this is the only memory between them. The nested stall, its config
 * and its offer are the smallest event feature that has both a state and something to sell.
 */
using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Events;
using Brightloom.Vantra.Meta.Rewards.Model;
using Keystave.Injection;
using Keystave.Saves;
using Keystave.Saves.Format;
using Newtonsoft.Json.Linq;

namespace Brightloom.Vantra.Tests.Meta.Events;

/// <summary>A fair that goes on for two days, with two stalls that introduce themselves and sell something.</summary>
public sealed class EventsWorkerTests : IEventsConfig, IValidatedTimeProvider, IDisposable
{
    private readonly TestLobby game = new();
    private JToken save = new JObject();

    /// <summary>
    /// The empty entries and the stall that throws stand among good ones on purpose: the worker has
    /// to pass over them and still bring tea and cake.
    /// </summary>
    public IReadOnlyList<EventConfig?> Events { get; } =
    [
        null,
        new GenericEventConfig
        {
            Id = "fair",
            Start = Day(3),
            End = Day(5),
            Features = [null, new StallConfig { FeatureId = "broken" }, new StallConfig { FeatureId = "tea" }, new StallConfig { FeatureId = "cake" }],
        },
    ];

    public DateTime CurrentTime { get; private set; }

    public bool IsValidated { get; private set; }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Cake is marked on day 3.5. An unconfirmed time at 3.6 hides the fair but must not wipe the
    /// mark, which shows on day 4. Day 6 is past the end and clears it, so the same day 4 then
    /// starts without a mark.
    /// </summary>
    [Fact]
    public void An_event_has_its_offers_and_remembers_what_it_did_for_as_long_as_it_goes_on()
    {
        Assert.Equal("", Visit(day: 2));
        Assert.Equal("tea cake", Visit(day: 3.5, seen: "cake"));
        Assert.Equal("", Visit(day: 3.6, isTimeKnown: false));
        Assert.Equal("tea cake!", Visit(day: 4));
        Assert.Equal("", Visit(day: 6));
        Assert.Equal("tea cake", Visit(day: 4));
    }

    /// <summary>
    /// The three states fail at different depths: an unknown event type, unreadable features inside
    /// a known event, and a number where a list belongs.
    /// </summary>
    [Theory]
    [InlineData("""{ "type": "dragon", "Id": "fair" }""")]
    [InlineData("""{ "type": "Generic", "Id": "fair", "Features": [{ "type": "dragon" }, { "type": "Introducable", "WasIntroduced": "perhaps" }] }""")]
    [InlineData("""{ "type": "Generic", "Id": "fair", "Features": 7 }""")]
    public void An_event_that_can_not_get_back_what_it_remembers_begins_anew(string state)
    {
        save = JObject.Parse($$"""{ "Events": [{{state}}] }""");
        Assert.Equal("tea cake", Visit(day: 4));
    }

    /// <summary>One start of the game. Gives the stalls that sell something, and a mark on those that the player knows already.</summary>
    private string Visit(double day, string seen = "", bool isTimeKnown = true)
    {
        (CurrentTime, IsValidated) = (Day(day), isTimeKnown);
        var json = game.Resolve<ISaveJson>().CreateSerializer();
        var worker = new EventsWorker(this, this, game.Resolve<IInjector>());
        ISaveable saveable = worker;
        // Restoring comes before the offers and Begin, so that the worker knows the old state when
        // it sets up the event.
        saveable.Deserialize(save.ToObject<ActiveEventsSaveData>(json)!, CurrentTime);

        string[] offers = [.. worker.PrepareStoreItems().Select(offer => offer.Id)];
        worker.Begin();
        Stall[] stalls = [.. ((IActiveEventProvider)worker).GetActiveEventFeatures<Stall>()];
        // A stall has to turn up both among the features and, by its id, among the offers gathered
        // before Begin.
        string result = string.Join(' ', stalls.Where(stall => offers.Contains(stall.Id)).Select(stall => stall.Id + (stall.AlreadyIntroduced ? "!" : "")));

        // Marked after the result is built and before the state is written, so the mark shows from
        // the next visit on.
        stalls.FirstOrDefault(stall => stall.Id == seen)?.MarkAsIntroduced();
        save = JToken.FromObject(saveable.Serialize(), json);
        return result;
    }

    /// <summary>
    /// Days count from 1 and may be broken: 3.5 is noon on the third of December, in UTC.
    /// </summary>
    private static DateTime Day(double day) => new DateTime(2026, 12, 1, 0, 0, 0, DateTimeKind.Utc).AddDays(day - 1);

    private sealed class StallConfig : EventFeatureConfig
    {
        public override IEventFeature CreateFeature() => FeatureId == "broken" ? throw new InvalidOperationException("It rains.") : new Stall(this);
    }

    private sealed class Stall(StallConfig config)
        : EventFeatureWithState<StallConfig, IntroducableEventFeatureState>(config), IIntroducableEventFeature, IEventFeatureWithStoreItems
    {
        public string Id => Config.FeatureId;

        public bool AlreadyIntroduced { get; private set; }

        public void MarkAsIntroduced() => AlreadyIntroduced = true;

        public IEnumerable<StoreItem> GetStoreItems() => [new Offer(Id)];

        public override void Activate()
        {
        }

        public override void Deactivate()
        {
        }

        /// <summary>
        /// Writes the one flag that RestoreInternal reads back, which carries the mark from one
        /// Visit to the next.
        /// </summary>
        protected override IntroducableEventFeatureState GetStateInternal() => new() { WasIntroduced = AlreadyIntroduced };

        protected override void RestoreInternal(IntroducableEventFeatureState state) => AlreadyIntroduced = state.WasIntroduced;
    }

    private sealed class Offer(string id) : StoreItem(id, "fair_0.99")
    {
        public override IReadOnlyList<Reward> Content => [];
    }
}
