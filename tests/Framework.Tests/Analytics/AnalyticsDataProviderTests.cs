/*
 * Checks how user properties are carried from one run to the next. Two games share a temporary
 * folder: the first reports, plays on and closes, the second reports before it loads the save, and
 * the merged result is compared.
 */
using Brightloom.Engine.Resources;
using Brightloom.Framework.Analytics;
using Brightloom.Framework.Analytics.Properties;
using Brightloom.Framework.Tests.Time;

namespace Brightloom.Framework.Tests.Analytics;

public class AnalyticsDataProviderTests
{
    private readonly UserFolder folder = UserFolder.Temporary();

    [Fact]
    public void Properties_outlive_the_run_and_what_was_reported_before_the_loading_wins()
    {
        TestGame first = new TestGame(new ManualTime("2026-12-24 18:00"), folder: folder).LoadSave();
        Report(first, "level", 1);
        Report(first, "level", 2);
        Report(first, "share", 0.5f);
        Report(first, "skills", new[] { "Bat", "Dart" });
        first.Play(0.5);
        first.Loop.App.Close();

        var second = new TestGame(new ManualTime("2026-12-24 19:00"), folder: folder);
        Report(second, "share", "half");
        Report(second, "new", 1);
        second.LoadSave();

        // The earlier run gives level 2 and the skills; its share of 0.5 yields to the "half"
        // reported before loading. Saved keys keep their places, and the new one follows.
        Assert.Equal("level 2, share half, skills [Bat,Dart], new 1", string.Join(", ", second.Resolve<IAnalyticsDataProvider>().UserProperties
            .Select(property => $"{property.Key} {AnalyticsExtensions.ToText(property.Value)}")));
    }

    private static void Report(TestGame game, string key, object value) => game.Resolve<IAnalytics>().SetUserProperty(key, value);
}
