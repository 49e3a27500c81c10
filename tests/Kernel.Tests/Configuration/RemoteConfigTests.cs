/*
 * Checks which text a configuration ends up with when a shipped, a remote and a kept one compete.
 * Most tests use "energy", whose shipped Max is 30, so a 30 means that no other text took effect.
 * A test fills the device, starts it once or several times and reads the value from the started
 * app. Texts that outlast a run are kept in the preference "applied.configs", which Keep fills by
 * hand.
 */
using Brightloom.Engine.Resources;
using Keystave.Configuration;
using Newtonsoft.Json;

namespace Keystave.Tests.Configuration;

public sealed class RemoteConfigTests : IDisposable
{
    private readonly ConfiguredDevice device = new();

    public void Dispose() => device.Dispose();

    /// <summary>Each column is one run: what the service sends, and what the game uses (30 is the shipped value).</summary>
    [Theory]
    [InlineData(ApplyMode.EveryTimeNoCache, "1 2 -", "1 2 30")]
    [InlineData(ApplyMode.EveryTimeCache, "1 2 -", "1 2 2")]
    [InlineData(ApplyMode.OncePerVersion, "- 1 2 -", "30 1 1 1")]
    [InlineData(ApplyMode.OncePerVersionFirstRun, "1 2 -", "1 1 1")]
    [InlineData(ApplyMode.OncePerVersionFirstRun, "- 1 2", "30 30 30")]
    [InlineData(ApplyMode.OncePerVersionFirstRun, "1 2 -", "1 1 1", "0.0.1")]
    [InlineData(ApplyMode.OncePerVersionOnFirstSession, "1 2 -", "1 1 1")]
    [InlineData(ApplyMode.OncePerVersionOnFirstSession, "1 2 -", "30 30 30", "0.0.1")]
    [InlineData(ApplyMode.OnFirstSession, "1 2 -", "1 1 1")]
    public void A_remote_text_says_itself_when_it_is_applied_and_how_long_it_stays(
        ApplyMode mode, string sent, string used, string? earlierVersion = null)
    {
        var values = new List<int>();
        // One start for each entry. With "1 2 -" the service sends 1, then 2, then nothing:
        // EveryTimeCache ends with the kept 2, EveryTimeNoCache falls back to 30. With "- 1 2 -"
        // OncePerVersion takes the 1 as the first text to arrive and stays with it.
        foreach (string value in sent.Split(' '))
        {
            // The remote texts survive a start, so without this a "-" would send the previous
            // value again.
            device.Remote.Clear();
            if (value != "-")
            {
                device.Remote["energy"] = $$"""{ "Max": {{value}}, "apply": "{{mode}}" }""";
            }

            TestApp app = device.Start(preferences =>
            {
                // Only before the first start: four runs of an earlier version are noted, so the
                // player is new to this version but not to the game. That is why
                // OncePerVersionFirstRun still takes the 1 while OncePerVersionOnFirstSession
                // stays at 30.
                if (earlierVersion is not null && values.Count == 0)
                {
                    preferences.Set("local:versions.counter", $"{{\"runs\":{{\"{earlierVersion}\":4}}}}");
                }
            });
            values.Add(app.Resolve<Samples.IEnergy>().Max);
        }

        Assert.Equal(used, string.Join(' ', values));
    }

    [Theory]
    [InlineData("0.0.1", "99.0", 5)]
    [InlineData("0.0.1", "0.1", 30)]
    [InlineData("0.0.1", null, 30)]
    [InlineData("0.0.1", "soon", 30)]
    [InlineData("now", null, 5)]
    public void A_kept_text_serves_its_version_and_later_ones_up_to_its_limit(string version, string? limit, int used)
    {
        // Asks a separate app for the running version, so the row "now" holds whatever that
        // version is.
        string now = new TestApp().Start().Resolve<IVersionProvider>().FullVersion;
        TestApp app = device.Start(preferences => Keep(preferences, version == "now" ? now : version, "{<BR>\"Max\": 5 }", limit));

        // A text kept by 0.0.1 serves up to the limit 99.0, but not with the limit 0.1, which the
        // running version has passed. With a missing or unreadable limit it serves only the
        // version that kept it.
        Assert.Equal(used, app.Resolve<Samples.IEnergy>().Max);
    }

    [Theory]
    [InlineData("energy", "{ \"Max\": \"many\" }")]
    [InlineData("energy", "{ \"Max\": 5")]
    [InlineData("energy", "metadata:\napply\n")]
    [InlineData("patch_a", "{ \"energy\": { \"max\": \"many\" } }")]
    [InlineData("patch_a", "not json")]
    public void A_damaged_remote_text_is_forgotten_and_the_shipped_one_serves(string key, string text)
    {
        device.Remote[key] = text;
        Assert.Equal(30, device.Start().Resolve<Samples.IEnergy>().Max);
        // The damage must be reported, but it must not end the chain of start commands.
        Assert.True(device.IsLaunched);
        Assert.NotEmpty(device.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_damaged_kept_text_costs_nobody_the_game(bool all)
    {
        TestApp app = device.Start(preferences =>
        {
            Keep(preferences, "0.0.1", "{ \"Max\": 5", "99.0");
            if (all)
            {
                // Comes after Keep and replaces its entry under the same key, so here the whole
                // store is unreadable and not just one text in it.
                preferences.Set("applied.configs", "{ \"Configs\": [");
            }
        });
        Assert.Equal(30, app.Resolve<Samples.IEnergy>().Max);
        Assert.NotEmpty(device.Errors);
        // The damaged text must also be gone from the store, or the next start would meet it
        // again.
        Assert.DoesNotContain("energy", app.Resolve<Preferences>().GetText("applied.configs"));
    }

    [Fact]
    public void Patches_replace_members_that_a_configuration_has_and_the_last_one_wins()
    {
        // This patch is set first, yet its 60 beats the 40 of patch_a, so the order of setting
        // does not decide. Its "odd" is no object and causes the one expected error.
        device.Remote["patch_b"] = """{ "energy": { "Max": 60, "Refresh": "never", "New": 1 }, "apply": "EveryTimeNoCache", "odd": 3 }""";
        device.Remote["patch_a"] = """{ "energy": { "Max": 40 }, "boss_shears": { "Max": 1 } }""";
        // The shipped text has only Max, so Refresh and New from the patch have nothing to replace
        // and are passed over without a complaint.
        device.Save("energy.json", """{ "Max": 30 }""");
        TestApp app = device.Start();

        Assert.Equal(60, app.Resolve<Samples.IEnergy>().Max);
        // The part "boss_shears" reaches the boss with the id "shears".
        Assert.Equal(1, app.Resolve<IMultiConfig<Samples.IBoss>>().GetById("shears")!.Max);
        Assert.Equal("Wrong patch inside of patch_b! Property odd must be object, skipping", Assert.Single(device.Errors));
    }

    [Fact]
    public void The_early_configurations_never_come_from_the_service()
    {
        device.Remote["early"] = """{ "Max": 99 }""";

        Assert.Equal(1, device.Start().Resolve<Samples.IEarly>().Max);
    }

    [Fact]
    public void A_suspended_service_is_not_asked()
    {
        device.Remote["energy"] = """{ "Max": 5 }""";
        device.IsServiceSuspended = true;

        Assert.Equal(30, device.Start().Resolve<Samples.IEnergy>().Max);
    }

    [Fact]
    public void All_active_tests_are_reported_with_their_variants()
    {
        // The test's name and variant come once as JSON members and once in the metadata of a
        // table; both forms must turn up in the same line, variant first.
        device.Remote["energy"] = """{ "ab_test_name": "refill", "ab_test_variant": "b" }""";
        device.Remote["prices"] = "metadata:\nab_test_name=cheap\nab_test_variant=b\nvalues:\nId\ngold";
        device.Start();

        Assert.Contains(device.Lines, line => line.StartsWith("A/B tests: ") && line.Contains("b:refill") && line.Contains("b:cheap"));
    }

    /// <summary>
    /// Writes the whole store with a single entry for "energy", so anything kept before is lost.
    /// The member names are the ones the game reads, and a null limit is written as null.
    /// </summary>
    private static void Keep(Preferences preferences, string version, string text, string? limit) => preferences.Set(
        "applied.configs",
        JsonConvert.SerializeObject(new { Configs = new[] { new { Version = version, Key = "energy", Value = text, CacheUntilVersion = limit } } }));
}
