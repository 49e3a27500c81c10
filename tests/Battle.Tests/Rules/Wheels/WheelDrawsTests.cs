/*
 * Checks what the wheel of fortune and the gold chest offer and pay, and when a gold box is
 * placed. The first test builds its own wheel through Open, with a separate set of owned skills
 * and fixed boosters, and draws many times to collect all that can be won. The others use the
 * services of the battle itself and look at its gold, skills and drops. The battle is created
 * without a hero and is disposed of after each test.
 */
using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Tests.Rules.Wheels;

public sealed class WheelDrawsTests : IDisposable
{
    private readonly TestBattle battle = new(hasHero: false);
    /// <summary>
    /// Used only by the wheel from Open. The battle has its own PlayerSkills, which SkillsActivator
    /// fills, so the two must not be mixed up in a test.
    /// </summary>
    private readonly PlayerSkills owned = new();

    public void Dispose() => battle.Dispose();

    /// <summary>The only skills there are; what is owned; how many win; all that may be among the wins.</summary>
    [Theory]
    [InlineData("Dart Rpg Brick", "Dart 3", 1, "Dart 4")]
    [InlineData("Dart Rpg Brick", "Dart 2", 3, "Dart 3, Dart 4, Dart 5")]
    [InlineData("Dart RestoreHp", "Dart 4, RestoreHp 3", 1, "Dart 5, RestoreHp 4")]
    [InlineData("Dart RestoreHp", "Dart 4, RestoreHp 3", 3, "Dart 5, RestoreHp 4, RestoreHp 5")]
    [InlineData("Dart DartEvo Rpg", "Dart 5, IncreaseExperienceIncome 1, Rpg 1", 1, "DartEvo 1")]
    [InlineData("Dart DartEvo Rpg", "Dart 5, IncreaseExperienceIncome 1, Rpg 4", 3, null)]
    [InlineData("MineLightningEvo MineMolotovEvo Rpg", "Mine 5, Lightning 5, Molotov 5, Rpg 4", 1, "MineLightningEvo 1, MineMolotovEvo 1")]
    [InlineData("MineLightningEvo MineMolotovEvo Rpg", "Mine 5, Lightning 5, Molotov 5, Rpg 4", 2, "MineLightningEvo 1, MineMolotovEvo 1, Rpg 5")]
    [InlineData("Dart Rpg", "Dart 5", 5, "HealBooster 1, GoldBag 1")]
    public void Evolutions_win_first_and_then_the_next_levels_of_what_the_hero_has(string allowed, string skills, int wins, string? possible)
    {
        foreach (string skill in skills.Split(", "))
        {
            owned.Add(new Skill(SkillTypes.Get(skill.Split(' ')[0]), int.Parse(skill.Split(' ')[1])));
        }

        battle.Get<RuntimeSkillSelectorConfig>().AllowedSkills = allowed.Split(' ');
        // The first variant has weight 1 and the second weight 0, so the second must never come
        // up; the check of the number of wins below relies on that.
        WheelOfFortune wheel = Open(new WheelOfFortuneConfig { TotalItemsOnWheelCount = 12, Variants = [new(wins, 1), new(1, 0)] });
        var seen = new HashSet<string>();
        // The draws are random, so sixty of them are gathered to see everything that can be won.
        // Nothing is applied, so the owned skills stay the same from draw to draw.
        for (int i = 0; i < 60; i++)
        {
            if (!wheel.TryGetOptions(out Selection? selection))
            {
                // With three wins asked for and only DartEvo 1 and Rpg 5 left to win, there are
                // too few and the wheel offers nothing. Boosters don't fill such a gap; they come
                // when no skill is left to win, as in the last row.
                Assert.Null(possible);
                return;
            }

            // The wins are positions on the wheel and must be distinct, even where the same
            // booster is won more than once.
            Assert.Equal((12, wins), (selection.Items.Count, selection.Won.Distinct().Count()));
            Skill[] won = [.. selection.SelectedItems];
            seen.UnionWith(won.Select(skill => skill.ToString()));
            // Several wins of one skill must go up without a gap and in order: with Dart at 2,
            // three wins are 3, 4 and 5. Boosters are left out because they repeat at level 1.
            Assert.All(won.GroupBy(skill => skill.Type).Where(type => !type.Key.IsBooster), type =>
                Assert.Equal(Enumerable.Range(owned.LevelOf(type.Key) + 1, type.Count()), type.Select(skill => skill.Level)));
        }

        // Both directions are checked: nothing outside the list was won, and all of the list
        // turned up. A row that expects null has to return from the loop, since null doesn't equal
        // an empty set.
        Assert.Equal(possible?.Split(", ").Order(), seen.Order());
    }

    [Fact]
    public void What_is_won_acts_at_its_highest_level_and_boosters_each_time()
    {
        Skill[] items = [new(SkillTypes.Rpg, 3), new(SkillTypes.GoldBag, 1), new(SkillTypes.Rpg, 4), new(SkillTypes.GoldBag, 1), new(SkillTypes.Dart, 5)];
        var activator = battle.Get<SkillsActivator>();
        activator.Activate(new Skill(SkillTypes.Rpg, 2));

        // Won holds positions in items: 0 and 2 are Rpg 3 and 4, 1 and 3 the two gold bags. Dart
        // at position 4 is shown but not won, so it stays at level 0. Each bag pays 50, and the 30
        // of the selection come on top.
        battle.Get<WheelOfFortune>().Apply(new Selection(items, Won: [0, 2, 1, 3], GoldValue: 30));

        Assert.Equal(4, battle.Get<PlayerSkills>().LevelOf(SkillTypes.Rpg));
        Assert.Equal(0, battle.Get<PlayerSkills>().LevelOf(SkillTypes.Dart));
        Assert.Equal(50 + 50 + 30, battle.Get<PlayerGold>().Value);
    }

    [Fact]
    public void A_gold_chest_pays_what_it_shows()
    {
        var chest = battle.Get<GoldChest>();
        var seen = new HashSet<int>();
        for (int i = 0; i < 60; i++)
        {
            // Gold adds up over the rounds, so each payment is measured as a difference.
            float before = battle.Get<PlayerGold>().Value;
            Assert.True(chest.TryGetOptions(out Selection? selection));
            chest.Apply(selection);
            int gold = Assert.Single(selection.SelectedItems).Type.Gold!.Value;
            Assert.Equal(gold, battle.Get<PlayerGold>().Value - before);
            // Ten items lie in the chest, counted by their worth from the least to the greatest:
            // six of 40, three of 80 and one of 200.
            Assert.Equal([6, 3, 1], selection.Items.CountBy(item => item.Type.Gold!.Value).OrderBy(items => items.Key).Select(items => items.Value));
            seen.Add(gold);
        }

        Assert.Equal([40, 80, 200], seen.Order());
    }

    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(2, false, 1)]
    [InlineData(2, true, 0)]
    public async Task A_gold_box_stands_in_the_nights_of_the_story_after_the_first(int episode, bool isTrial, int boxes)
    {
        // The stage must be chosen before the placer runs, as the episode and the mode decide
        // whether a box appears. A Trial gets none even in the second episode.
        battle.Get<IStageSelector>().Select(new StageData("episode.market", isTrial ? new Trial() : BattleMode.Default, episode));
        await battle.Create<GoldBoxPlacer>().OnStageStarted();
        battle.Steps(2);
        Assert.Equal(boxes, battle.World.Of<Drop>().Count);
    }

    private WheelOfFortune Open(IWheelOfFortuneConfig config) => new(
        config,
        battle.Get<AvailableSkills>(),
        battle.Get<RuntimeSkillSelectorConfig>(),
        owned,
        battle.Get<SkillsActivator>(),
        battle.Get<PlayerGold>(),
        [new Boosters()],
        battle.Get<IStageSelector>(),
        battle.Get<BattleRandom>(),
        battle.Get<WheelTurns>());

    /// <summary>
    /// A mode that is not DefaultMode, to stand for nights outside the story.
    /// </summary>
    private sealed class Trial : BattleMode;

    /// <summary>
    /// Gives the wheel two known boosters and no gold, so that the result doesn't hang on the
    /// game's own settings.
    /// </summary>
    private sealed class Boosters : IWheelOfFortuneModeProcessor
    {
        public Priority Priority => default;

        public bool CanProcess(BattleMode mode) => mode is DefaultMode;

        public int GetGold(SpinVariant spinVariant) => 0;

        public IReadOnlyList<SkillType> GetBoosters() => [SkillTypes.HealBooster, SkillTypes.GoldBag];
    }
}
