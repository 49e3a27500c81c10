/*
 * Launches a test device with the sample configuration files and checks what the resolved
 * interfaces hold, or which errors are logged when a file is damaged or missing. A test first
 * saves or deletes files on the ConfiguredDevice, then calls Start and reads IsLaunched, Errors
 * and the services of the returned app. xUnit creates the class anew for each case, so files
 * changed in one case don't reach the next through the device field.
 */
using Keystave.Configuration;

namespace Keystave.Tests.Configuration;

public sealed class ShippedConfigTests : IDisposable
{
    private readonly ConfiguredDevice device = new();

    public void Dispose() => device.Dispose();

    [Fact]
    public void Every_kind_of_configuration_is_filled_from_its_file()
    {
        TestApp app = device.Start();

        Assert.True(device.IsLaunched);
        Assert.Equal(1, app.Resolve<Samples.IEarly>().Max);
        // Refresh must keep its text with the +02:00 offset; a JSON reader that took it for a date
        // could hand back another form.
        Assert.Equal((30, "2026-01-01T00:00:00+02:00"), (app.Resolve<Samples.IEnergy>().Max, app.Resolve<Samples.IEnergy>().Refresh));
        Assert.Equal(["gold 10", "gems 2"], app.Resolve<Samples.IPrices>().All.Select(row => $"{row.Id} {row.Price}"));
        Samples.IArena arena = app.Resolve<Samples.IArena>();
        Assert.Equal("moth", Assert.Single(arena.Waves!.All).Id);
        Assert.Equal(4, arena.Drops!.Max);
        Assert.Null(arena.Extra);
        var bosses = app.Resolve<IMultiConfig<Samples.IBoss>>();
        // The key is what the star in boss_* stands for, so bosses.json, which lacks the
        // underscore, adds no third entry. Order() makes the check independent of the order in
        // which files are found.
        Assert.Equal(["shears 100", "spindle 200"], bosses.GetAllWithKeys().Select(boss => $"{boss.Key} {boss.Value.Max}").Order());
        Assert.Empty(app.Resolve<IMultiConfig<Samples.ISeason>>().GetAll());
        Assert.Equal(6, app.Resolve<IConfigsRegistry>().AllConfigs.Count);
        Assert.Equal(30, new LocalConfigLoader(app.Loop.Platform.Resources).Load<Samples.IEnergy>().Max);
    }

    [Theory]
    [InlineData("energy.json", "{\n \"Max\": \"many\" }", "energy, line 2, Max")]
    [InlineData("energy.json", "{ \"Max\": 1 } }", "energy, line 1")]
    [InlineData("energy.json", "Max;Refresh\n1;2", "energy, Config Energy must inherit ICsvConfigFile")]
    [InlineData("prices.csv", "Id;Price\ngold;10\n\ngems;1,5", "prices, line 4, column \"Price\": Types mismatch, value 1,5 can not be casted to int")]
    [InlineData("prices.csv", "Id;Rate\ngold;1,5", "prices, line 2, column \"Rate\"")]
    [InlineData("prices.csv", "Id;Rarity\ngold;rare", "Variants are: Common,Rare")]
    [InlineData("prices.csv", "Id;Big\ngold;1", "prices, line 1, column \"Big\"")]
    [InlineData("prices.csv", "Id\ngold;1", "prices, line 2")]
    [InlineData("prices.csv", "metadata:\napply=Sometimes\nvalues:\nId\ngold", "prices, line 2, apply")]
    [InlineData("prices.csv", "metadata:\n\nvalues:\nId\ngold", "prices, line 2")]
    [InlineData("prices.csv", "metadata:\napply=2", "prices, line 3")]
    [InlineData("arena.txt", "section.Waves:\nId;Price\nmoth;x", "arena, line 3, column \"Price\"")]
    [InlineData("arena.txt", "metadata:\napply=2\nvalues:\nsection.Waves:\nsection.Drops:\n{\n\"Max\": true, \"Max\": [] }", "arena, line 7, Max")]
    public void A_damaged_file_stops_the_launch_and_is_named_with_the_place(string file, string text, string place)
    {
        device.Save(file, text);
        TestApp app = device.Start();

        Assert.False(device.IsLaunched);
        Assert.Contains(device.Errors, line => line.Contains("The game can't do without") && line.Contains(place));
        // The service can be resolved even after a failed launch. A damaged energy.json leaves the
        // initial 7, also in the case with one brace too many, where Max was already read as 1:
        // nothing from a damaged text is kept. Damage to another file leaves energy at 30.
        Assert.Equal(file == "energy.json" ? 7 : 30, app.Resolve<Samples.IEnergy>().Max);
    }

    [Theory]
    [InlineData("energy.json", "Can not find requested config 'energy'")]
    [InlineData("boss_*", "Can not find any config prefixed with 'boss_'")]
    public void A_missing_file_stops_the_launch(string file, string error)
    {
        // Without its star, "boss_*" becomes the prefix boss_, which takes both boss files but not
        // bosses.json. "energy.json" has no star and matches only itself.
        foreach (string name in Samples.Files.Keys.Where(name => name.StartsWith(file.TrimEnd('*'))))
        {
            device.Delete(name);
        }

        device.Start();

        Assert.False(device.IsLaunched);
        Assert.Contains(device.Errors, line => line.Contains(error));
    }

    [Fact]
    public void A_damaged_entry_of_several_is_left_out()
    {
        // No value follows Max, so this entry can't be read. Unlike a damaged single configuration
        // it only drops out, and the launch goes on with the 200 from boss_spindle.json.
        device.Save("boss_shears.json", "{ \"Max\": }");

        Assert.Equal(200, Assert.Single(device.Start().Resolve<IMultiConfig<Samples.IBoss>>().GetAll()).Max);
        Assert.True(device.IsLaunched);
    }

    [Fact]
    public void Cells_are_read_by_the_type_of_their_property()
    {
        // Headers match properties in any case, and the unknown Note column is passed over. Tags
        // is a list fed by three columns: a, an empty cell and c give "a||c", while the second row
        // ends early and gives only "a". Spaces around 12 are ignored, the number 1 is read as
        // Rare, and "yes" counts as false.
        device.Save("prices.csv", """
            metadata:
            activation_event=p=q
            cache_until=1.4
            values:
            ID;price;Rate;Open;Rarity;tags;Note;Tags;Tags
            gold; 12 ;1.5e2;TRUE;Rare;a;?;;c
            gems;-3;.5;yes;1;a;
            """);
        var prices = (Samples.Prices)device.Start().Resolve<Samples.IPrices>();

        Assert.Equal(
            ["gold 12 150 True Rare a||c", "gems -3 0.5 False Rare a"],
            prices.All.Select(row => $"{row.Id} {row.Price} {row.Rate} {row.Open} {row.Rarity} {string.Join('|', row.Tags)}"));
        // The value of activation_event ends at the second equals sign, so p=q gives p. The
        // metadata has no apply line, which leaves EveryTimeNoCache.
        Assert.Equal(("p", "1.4", ApplyMode.EveryTimeNoCache), (prices.ActivationEvent, prices.CacheUntil, prices.Apply));
    }

    [Fact]
    public void A_file_saved_while_the_game_runs_is_read_again_at_the_next_scene()
    {
        TestApp app = device.Start();
        Samples.IPrices prices = app.Resolve<Samples.IPrices>();
        device.Save("prices.csv", "Id;Price\ngold;11");
        device.Save("early.json", "{ \"Max\": 2 }");
        device.Save("energy.json", "{ \"Max\": ");
        // Saving alone changes nothing: the object still has its two rows. The next scene load
        // refills this same object, and the new row is there by the time the callback runs.
        Assert.Equal(2, prices.All.Count);
        app.Load("Level", _ => Assert.Equal(11, Assert.Single(prices.All).Price));

        // The broken energy text is logged and the earlier 30 stays, while early, read in the same
        // reload, moves on to 2.
        Assert.Equal((2, 30), (app.Resolve<Samples.IEarly>().Max, app.Resolve<Samples.IEnergy>().Max));
        Assert.Contains(device.Errors, line => line.Contains("energy, line 1"));
    }
}
