/*
 * Checks how the trackers for outside services translate the same calls, and how the attribution
 * answer is reported. One recorder implements the clients of all five services and writes each
 * call as a line, so a tracker's whole conversation can be compared as text. The second theory
 * feeds answers to AttributionCallbacks and reads the result from a RecordedAnalytics.
 */
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Analytics.Attribution;
using Brightloom.Framework.Analytics.Mobile;
using Brightloom.Framework.Analytics.Product;
using Brightloom.Framework.Analytics.Social;

namespace Brightloom.Framework.Tests.Analytics;

public class OutsideTrackersTests
{
    private readonly RecordedServices services = new();
    private readonly RecordedAnalytics analytics = new();

    /// <summary>
    /// The cases differ in more than wording. An int and a float reach mobile analytics as Int64
    /// and Double, and null becomes an empty text there but "undefined" for attribution. The crash
    /// log line stops after three of the four parameters. Social events get the purchase twice, as
    /// an event and as a purchase, and hear of no property.
    /// </summary>
    [Theory]
    [InlineData("mobileAnalytics", """
        collect 300 store_account
        event move amount=3:Int64 share=0.5:Double from=:String to=shop:String
        event buy product_id=gems:String value=8.5:Double currency=EUR:String
        property tags [a,b]
        """)]
    [InlineData("crashLog", """
        line [move]: amount:3,share:0.5,from:
        line [in_app_purchase]: 77 buy 8.5
        key tags [a,b]
        """)]
    [InlineData("attribution", """
        start
        event move amount=3 share=0.5 from=undefined to=shop
        currency EUR
        event buy attr_currency=EUR attr_revenue=8.5 attr_quantity=1 attr_receipt_id=77 product_id=gems
        """)]
    [InlineData("socialEvents", """
        start
        event buy product_id=gems social_transaction_id=77 value_to_sum=1.4 purchaseAmount=1.4
        purchase 8.5 EUR product_id=gems social_transaction_id=77 value_to_sum=1.4 purchaseAmount=1.4
        """)]
    [InlineData("productAnalytics", """
        start
        event move amount=3 share=0.5 from= to=shop
        event buy product_id=gems
        revenue gems 1 1.4
        properties tags=[a,b]
        """)]
    public async Task Each_service_hears_of_events_purchases_and_properties_in_its_own_form(string id, string heard)
    {
        // All five are created around the same recorder, so a constructor that already called its
        // service would add a line to every case.
        AnalyticsEventTracker tracker = new AnalyticsEventTracker[]
        {
            new MobileAnalyticsEventTracker(services, services),
            new CrashLogEventTracker(services),
            new AttributionEventTracker(services, analytics),
            new SocialAnalyticsEventTracker(services),
            new ProductAnalyticsEventTracker(services),
        }.Single(tracker => tracker.Id == id);
        // The order is that of a launch: initialize, configure, make ready. Lines such as "start"
        // come from the first step.
        await tracker.Initialize();
        // "hidden" is missing everywhere because of the blacklist. The whitelist has an effect for
        // social events alone: "move" is not on it and is absent there, but reaches the other
        // four.
        tracker.SetUpConfig(new() { EventsBlacklist = ["hidden"], EventsWhitelist = ["buy"] });
        tracker.SetReady();

        tracker.TrackEvent("hidden", []);
        tracker.TrackEvent("move", new() { ["amount"] = 3, ["share"] = 0.5f, ["from"] = null, ["to"] = "shop" });
        // 8.5 is the amount paid and 1.4 the nominal price. Mobile analytics, the crash log and
        // attribution report the first, product analytics the second, and social events both.
        tracker.TrackBusinessEvent("EUR", 8.5m, "77", "buy", 1.4, new() { ["product_id"] = "gems" });
        tracker.SetUserProperty("tags", new[] { "a", "b" });

        // Line endings are unified because those of the expected text depend on how the source was
        // saved.
        Assert.Equal(heard.ReplaceLineEndings("\n"), string.Join('\n', services.Heard));
    }

    /// <summary>
    /// The seven words are the reported values in order. An organic player gets "Organic" for all
    /// of them, even where a campaign is given; otherwise a missing value, or an answer that can
    /// not be parsed, yields "None".
    /// </summary>
    [Theory]
    [InlineData("""{ "attr_status": "Organic", "campaign": "spring" }""", "Organic Organic Organic Organic Organic Organic Organic")]
    [InlineData("""{ "attr_status": "Paid", "campaign": "spring", "attr_sub4": "x" }""", "None spring None None None None x")]
    [InlineData("no JSON", "None None None None None None None")]
    public void The_first_answer_about_where_the_player_came_from_is_reported(string answer, string reported)
    {
        var callbacks = new AttributionCallbacks(analytics);
        callbacks.OnConversionData(answer);
        // A second answer must change nothing, which the single event below proves.
        callbacks.OnConversionData("""{ "campaign": "later" }""");

        (string key, Dictionary<string, object?> parameters) = Assert.Single(analytics.Events);
        Assert.Equal("attr_initiated", key);
        Assert.Equal(reported, string.Join(' ', parameters.Values));
        // The same values are also set as user properties, under the same keys.
        Assert.Equal(parameters, analytics.Properties);
    }

    /// <summary>All services in one, each call as a line.</summary>
    private sealed class RecordedServices : IMobileAnalyticsClient, ICrashLogClient, IAttributionClient, ISocialEventsClient, IProductAnalyticsClient
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// Not initialized yet, so the tracker has to call Initialize, which answers at once and
        /// leads to the "start" line.
        /// </summary>
        bool ISocialEventsClient.IsInitialized => false;

        public void SetUserId(string id) => Heard.Add($"user {id}");

        /// <summary>
        /// The answer the tracker needs before it enables the collection.
        /// </summary>
        Task<string> IMobileAnalyticsClient.CheckDependencies() => Task.FromResult("Available");

        void IMobileAnalyticsClient.EnableCollection(TimeSpan sessionTimeout, string signUpMethod) =>
            Heard.Add($"collect {sessionTimeout.TotalSeconds} {signUpMethod}");

        /// <summary>
        /// The type is written as well, since the service receives objects and the test must notice
        /// when a number arrives as text or in another width.
        /// </summary>
        void IMobileAnalyticsClient.LogEvent(string key, IReadOnlyList<KeyValuePair<string, object>> parameters) =>
            Heard.Add($"event {key} {string.Join(' ', parameters.Select(pair => $"{pair.Key}={pair.Value}:{pair.Value.GetType().Name}"))}");

        void IMobileAnalyticsClient.SetUserProperty(string key, string? value) => Heard.Add($"property {key} {value}");

        void ICrashLogClient.Log(string line) => Heard.Add($"line {line}");

        void ICrashLogClient.SetCustomKey(string key, string value) => Heard.Add($"key {key} {value}");

        void IAttributionClient.Start(AttributionCallbacks callbacks) => Heard.Add("start");

        void IAttributionClient.SendEvent(string key, Dictionary<string, string> parameters) =>
            Heard.Add($"event {key} {Text(parameters)}");

        void IAttributionClient.SetCurrency(string currency) => Heard.Add($"currency {currency}");

        void IAttributionClient.SetCustomerUserId(string id) => Heard.Add($"user {id}");

        void ISocialEventsClient.Initialize(Action initialized) => initialized();

        void ISocialEventsClient.ActivateApp() => Heard.Add("start");

        void ISocialEventsClient.LogAppEvent(string key, Dictionary<string, object?> parameters) => Heard.Add($"event {key} {Text(parameters)}");

        void ISocialEventsClient.LogPurchase(float amount, string currency, Dictionary<string, object?> parameters) =>
            Heard.Add($"purchase {amount} {currency} {Text(parameters)}");

        void IProductAnalyticsClient.Initialize() => Heard.Add("start");

        void IProductAnalyticsClient.LogEvent(string key, Dictionary<string, object?> properties) => Heard.Add($"event {key} {Text(properties)}");

        void IProductAnalyticsClient.LogRevenue(string productId, int quantity, double price) => Heard.Add($"revenue {productId} {quantity} {price}");

        void IProductAnalyticsClient.SetUserProperties(Dictionary<string, object?> properties) => Heard.Add($"properties {Text(properties)}");

        /// <summary>
        /// Goes through ToText so that lists are readable, as in tags=[a,b], and null gives an
        /// empty text.
        /// </summary>
        private static string Text<T>(Dictionary<string, T> parameters) =>
            string.Join(' ', parameters.Select(pair => $"{pair.Key}={AnalyticsExtensions.ToText(pair.Value)}"));
    }
}
