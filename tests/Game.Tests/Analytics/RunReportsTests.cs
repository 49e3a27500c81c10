/*
 * Plays games to their end and then reads events.log to check what was reported of nights,
 * resources and equipment. Start opens a game on the folder of the test, and Read turns the log
 * into Told records, whose details are looked up by key. Read comes after the game's using block,
 * so the whole session is behind it. Two further tests need no game: they check how long texts are
 * split and how damage numbers are written.
 */
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Analytics.Runs;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Merging;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tests.Analytics;

/// <summary>What the event log tells of a game that is over.</summary>
public sealed class RunReportsTests
{
    private readonly UserFolder folder = UserFolder.Temporary();

    [Fact]
    public void A_night_can_be_told_again()
    {
        string[] waves;
        using (TestGame game = Start())
        {
            List<WaveRecord> table = game.Resolve<IMultiConfig<IStageCompoundConfig>>().GetById("workshop")!.StageConfig.Values;
            // Sorted by start because the log is later compared in order; the numbers come from
            // the config, so a changed wave table needs no change here.
            waves = [.. table.Where(wave => wave.Start is 48 or 120).OrderBy(wave => wave.Start).Select(wave => $"{wave.Number}")];
            // Losing focus in the lobby must leave no episode_end_oof; the expected list has just
            // the one from the night.
            game.Loop.App.SetFocus(false);
            game.Loop.App.SetFocus(true);
            game.Fight();
            game.Resolve<SkillsActivator>().Activate(new Skill(SkillTypes.Bat, 2));

            // Whoever comes after 48 seconds, and the boss.
            game.Resolve<IGameStageDirector>().RewindTo(47.5f);
            game.Play(1);
            game.Resolve<IGameStageDirector>().RewindTo(119.5f);
            game.Play(6);
            game.Loop.App.SetFocus(false);
            game.Loop.App.SetFocus(true);
            game.Play(1);
            game.Press(Key.Escape);
            game.Play(1);
            // The first night is left by choice, the second ends in a fall and the third in a win.
            // That gives is_win -1, 0 and 1 for attempts 1, 2 and 3.
            game.GoHome();
            game.WaitForLobby();
            game.Fight();
            game.Fall();
            game.ComeHome();
            game.Win();
            game.Loop.App.Close();
        }

        // The prefix epi takes in both the episode_ events and epi_end_die.
        Told[] night = [.. Read().Where(told => told.Event.StartsWith("epi", StringComparison.Ordinal) || told.Event.StartsWith("mrkt", StringComparison.Ordinal))];
        string[] end =
        [
            "episode_end", "episode_end_build", "episode_end_waves", "episode_end_waves_status", "episode_end_waves_sum", "episode_end_waves_status_sum", "episode_end_by_30_sec",
        ];
        Assert.Equal(
            [
                "episode_start", "episode_wave_started", .. waves.Select(_ => "episode_wave_started"), "episode_end_oof", "episode_end_boss", .. end,
                "episode_start", "episode_wave_started", "epi_end_die", .. end,
                "episode_start", "episode_wave_started", .. end,
            ],
            night.Select(told => told.Event));
        // Each night begins with wave 1; the waves from the table came in the first night alone.
        Assert.Equal(["1", .. waves, "1", "1"], night.Where(told => told.Event == "episode_wave_started").Select(told => told["wave_num"]));
        Assert.Equal([("1", "-1"), ("2", "0"), ("3", "1")], night.Where(told => told.Event == "episode_end").Select(told => (told["attempt"], told["is_win"])));
        Assert.StartsWith("1_", night.Last(told => told.Event == "episode_end_waves_status")["waves_end_status_p1"]);
        Assert.Contains(";2E", night.First(told => told.Event == "episode_end_build")["skill_build_p1"]);
    }

    [Fact]
    public async Task What_comes_and_goes_names_its_source_and_sums_up_to_what_the_player_has()
    {
        using (TestGame game = Start())
        {
            game.Win();
            var rewarder = game.Resolve<IRewarder>();
            rewarder.GiveReward(Gold(500), RewardGivingOptions.Silent, new RewardsMetadata { Source = "shop", PurchasedWithRealMoney = true });
            rewarder.GiveReward(Gold(50), RewardGivingOptions.Silent, new RewardsMetadata { Source = "chest", SubSource = "ads" });
            await game.Resolve<IRevival>().TryRevive(tryNumber: 1, episodeTry: 4);

            // Two equal items, of which one is merged: the balance of 1 left for exc1 shows that
            // the other was counted.
            IEquipmentItem[] items = [.. Enumerable.Range(0, 2).Select(_ => game.Resolve<IEquipmentFactory>().Prepare("exc1.wp.001", 1))];
            Array.ForEach(items, item => game.Resolve<IInventory>().Add(item, AddingType.Debug));
            game.Resolve<IMaterialsHolder>().Add(EquipmentType.Weapon, EquipmentGrade.Excellent, 2);
            IMergeableItem material = game.Resolve<IMaterialFactory>().PrepareMaterial(EquipmentGrade.Excellent, EquipmentType.Weapon);
            await game.Resolve<IEquipmentMerger>().PerformMerge(new MergingEquipment(items[0], [material, material]));
            game.Loop.App.Close();
        }

        Told[] moves = [.. Read().Where(told => told.Event == "res_move")];
        Assert.All(moves, move => Assert.NotEqual("unknown", move["source"]));
        foreach (IGrouping<string, Told> resource in moves.GroupBy(move => move["res_type"]))
        {
            // Energy starts from 60, other resources from nothing.
            int sum = resource.Key == "energy" ? 60 : 0;
            // The lambda carries the running sum from move to move, so the order of the log
            // matters. With energy, an out of 5 as the first move must report 55. Whatever is not
            // out counts as coming in, also IAP and ads.
            Assert.All(resource, move => Assert.Equal(sum += (move["action_type"] == "out" ? -1 : 1) * int.Parse(move["res_amount"]), int.Parse(move["res_balance"])));
        }

        // Gold with the source player_lvlup is left out of this list but was part of the sums
        // above. Real money turns the action into IAP, and the sub-source ads turns it into ads.
        Assert.Equal(["soft in episode", "soft IAP shop", "soft ads chest"], moves.Where(move => move["res_type"] == "soft" && move["source"] != "player_lvlup").Select(Describe));
        // The revival is the last resource move, since the merge is logged as equ_move. Its
        // sub_source is the episodeTry of 4.
        Assert.Equal(("1", "4", "2"), (moves[^1]["res_amount"], moves[^1]["sub_source"], moves[^1]["epi_lvl"]));
        Assert.Equal(
            ["in wp exc2 001 1 1", "out wp exc1 001 1 1", "out wp exc0 000 2 0"],
            Read().Where(told => told.Event == "equ_move").Select(told => string.Join(' ', new[] { "action_type", "equ_type", "equ_rank", "equ_set_id", "equ_amount", "equ_balance" }.Select(key => told[key]))));

        static CurrencyPackReward Gold(int amount) => new(new(CurrencyExt.Of<SoftCurrency>(amount)));

        static string Describe(Told move) => $"{move["res_type"]} {move["action_type"]} {move["source"]}";
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(100, "100")]
    [InlineData(101, "100 1")]
    [InlineData(300, "100 100 100")]
    [InlineData(350, "100 100 100 ###50###")]
    public void Long_texts_come_in_parts_and_say_what_is_missing(int length, string parts)
    {
        // A part holds 100 characters, so 101 make two parts and an empty text makes none. With
        // 350 the three parts still hold 300 in all: 291 times x and the nine characters of the
        // mark, whose 50 is 350 less 300.
        var parameters = new Dictionary<string, object?>();
        new string('x', length).SplitAndAddTo(parameters, "build", maxParts: 3);

        // The mark is no part of its own, so the piece that begins with # is not counted.
        Assert.Equal(parts.Split(' ', StringSplitOptions.RemoveEmptyEntries).Count(part => part[0] != '#'), parameters.Count);
        string whole = string.Concat(parameters.Select((part, i) => part.Key == $"build_p{i + 1}" ? part.Value : "wrong key"));
        Assert.Equal((Math.Min(length, 300), length > 300), (whole.Length, whole.EndsWith("x###50###", StringComparison.Ordinal)));
    }

    /// <summary>
    /// Four digits and a power of ten: 56789 is rounded to 5679 times 10, and 0.25 is 2500 times 10
    /// to the power of -4. Zero keeps its four digits too.
    /// </summary>
    [Fact]
    public void Damage_is_written_with_four_digits() =>
        Assert.Equal("5679E1;2500E-4;7000E-3;0000E0", RunTexts.Damage([56789, 0.25f, 7, 0]));

    private TestGame Start()
    {
        var game = new TestGame(Platform.Headless() with { Folder = folder });
        game.WaitForLobby();
        return game;
    }

    /// <summary>
    /// An event line has three columns parted by two spaces, of which the second is the name and
    /// the third the details. Lines with another number of columns or an empty name are passed
    /// over.
    /// </summary>
    private Told[] Read() => [.. File.ReadLines(folder.PathOf("events.log")).Select(line => line.Split("  ")).Where(words => words.Length == 3 && words[1] != "").Select(words => new Told(words[1], words[2]))];

    /// <summary>A line of the log.</summary>
    private sealed record Told(string Event, string Details)
    {
        /// <summary>
        /// Built for each line that Read keeps. A detail without a colon and a space, or a key that
        /// comes twice, throws here and fails the test, even if the test never asks for that line.
        /// </summary>
        private readonly Dictionary<string, string> details = Details.Split(", ").Select(detail => detail.Split(": ")).ToDictionary(pair => pair[0], pair => pair[1]);

        public string this[string key] => details[key];
    }
}
