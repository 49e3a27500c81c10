/*
 * Opens a SkillsSelector with Cards in the place of the player: it keeps the last offer and its
 * alternative for the test to look at and answers with a card or with none. The selector gets the
 * same PlayerSkills and RuntimeSkillSelectorConfig that the properties here return, so a test may
 * still change them after Open. The first two tests look at offers for a fixed state, the last one
 * plays level after level until nothing is left to learn.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Skills;

public sealed class SkillsSelectorTests : IDisposable
{
    /// <summary>
    /// The battle only lends its services, so it needs no hero. The test framework makes a new
    /// instance of the class for each case, so no skills or rules pass from one to the next.
    /// </summary>
    private readonly TestBattle battle = new(hasHero: false);

    private PlayerSkills Skills => battle.Get<PlayerSkills>();

    private RuntimeSkillSelectorConfig Rules => battle.Get<RuntimeSkillSelectorConfig>();

    public void Dispose() => battle.Dispose();

    /// <summary>The only skills there are; what is owned; the level; all that may come with room for two of each; how many of them are surely active.</summary>
    [Theory]
    [InlineData("Dart Rpg Brick Mine RestoreHp", "Dart 1", 2, "Dart 2, Rpg 1, Brick 1, Mine 1", 3)]
    [InlineData("Dart Rpg Brick Mine RestoreHp UpdateMaxHp", "Dart 1", 4, "Dart 2, Rpg 1, Brick 1, Mine 1, RestoreHp 1, UpdateMaxHp 1", 2)]
    [InlineData("Dart Rpg Brick Mine RestoreHp UpdateMaxHp", "Dart 1", 5, "Dart 2, Rpg 1, Brick 1, Mine 1, RestoreHp 1, UpdateMaxHp 1", 1)]
    [InlineData("Pistol Rpg Brick RestoreHp", "Dart 4, Rpg 2", 7, "Rpg 3, RestoreHp 1", 1)]
    [InlineData("Dart RestoreHp UpdateMaxHp IncreaseAttack", "Dart 4, RestoreHp 4, UpdateMaxHp 5", 7, "Dart 5, RestoreHp 5", 1)]
    [InlineData("Dart DartEvo Rpg Brick", "Dart 5, Rpg 5, IncreaseExperienceIncome 1", 7, "DartEvo 1", 1)]
    [InlineData("RestoreHp Dart", "Dart 5", 2, "RestoreHp 1", 0)]
    [InlineData("Dart RestoreHp", "Dart 5, RestoreHp 5", 2, "HealBooster 1, GoldBag 1", 0)]
    [InlineData("Dart RestoreHp", "Dart 5, RestoreHp 5", 9, "HealBooster 1, GoldBag 1", 0)]
    public async Task What_is_owned_and_the_level_decide_what_is_offered(string allowed, string owned, int level, string possible, int active)
    {
        // Taking no card leaves the owned skills as they are, so all 100 offers below are drawn
        // from the same state.
        var cards = new Cards(_ => null);
        SkillsSelector selector = Open(cards, seed: 1);
        Rules.AllowedSkills = allowed.Split(' ');
        Rules.SkillSlots = 2;
        Own(owned);

        var seen = new HashSet<string>();
        for (int i = 0; i < 100; i++)
        {
            Assert.Null(await selector.Select(level));
            seen.UnionWith(cards.Offer.Select(skill => skill.ToString()));
            // Three cards at most, and fewer when fewer are possible: "Rpg 3, RestoreHp 1" gives
            // two.
            Assert.Equal(Math.Min(3, possible.Split(", ").Length), cards.Offer.Count);
            Assert.True(cards.Offer.Count(skill => skill.Type.IsActive) >= active);
            // Only when more than three different cards have turned up is there surely something
            // else to offer, so only then must the alternative bring a card that the offer lacks.
            Assert.True(seen.Count <= 3 || cards.Alternative.Except(cards.Offer).Any());
        }

        // Works both ways: every possible card has come up and no other has. With "Dart 4, Rpg 2"
        // both active places are full, which shuts out Pistol and Brick, and Dart itself isn't
        // among the allowed skills, so Rpg 3 and RestoreHp 1 remain.
        Assert.Equal(possible.Split(", ").Order(), seen.Order());
    }

    /// <summary>
    /// Without gold the income skill appears only in the second row, where Molotov is owned and
    /// needs it to evolve.
    /// </summary>
    [Theory]
    [InlineData("Dart 5", false, "Molotov 1")]
    [InlineData("Dart 5, Molotov 1", false, "IncreaseGoldIncome 1, Molotov 2")]
    [InlineData("Dart 5", true, "IncreaseGoldIncome 1, Molotov 1")]
    public async Task Where_nobody_pays_gold_more_of_it_is_only_offered_to_who_needs_it_for_an_evolution(string owned, bool hasGold, string offered)
    {
        var cards = new Cards(_ => null);
        SkillsSelector selector = Open(cards, seed: 1);
        (Rules.AllowedSkills, Rules.HasGold) = (["Molotov", "IncreaseGoldIncome"], hasGold);
        Own(owned);

        await selector.Select(level: 9);
        Assert.Equal(offered, string.Join(", ", cards.Offer.Select(skill => skill.ToString()).Order()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public async Task Whoever_takes_any_card_of_every_level_learns_all_that_fits_and_is_then_given_boosters(uint seed)
    {
        var rng = new Rng(seed);
        var cards = new Cards(offer => offer[rng.NextInt(0, offer.Count)]);
        SkillsSelector selector = Open(cards, seed);
        Skills.Add(new Skill(SkillTypes.Dart, 1));
        // The offer is empty at first, so at least one level is played. The first booster on offer
        // ends the loop, and the limit of 100 turns a run without one into a failure.
        for (int level = 2; !cards.Offer.Any(skill => skill.Type.IsBooster); level++)
        {
            Assert.True(level < 100);
            Skill taken = (await selector.Select(level))!.Value;
            Assert.Equal(cards.Offer.Count, cards.Offer.DistinctBy(skill => skill.Type).Count());
            // A card is always the very next level, and a skill that isn't owned counts as level
            // 0.
            Assert.All(cards.Offer, skill => Assert.True(skill.Type.IsBooster || skill.Level == Skills.LevelOf(skill.Type) + 1));
            // The selector only hands back the choice. Unless it is added here, the next level
            // would be offered from the old state.
            Skills.Add(taken);
            Assert.InRange(Skills.Owned.Count(skill => skill.Type.IsActive), 1, 6);
            Assert.InRange(Skills.Owned.Count(skill => skill.Type.IsPassive), 0, 6);
        }

        Assert.All(Skills.Owned, skill => Assert.True(skill.IsMaxLevel));
        // The number of active skills isn't fixed like this, because an evolution made from two of
        // them leaves only one.
        Assert.Equal(6, Skills.Owned.Count(skill => skill.Type.IsPassive));
    }

    private void Own(string owned)
    {
        foreach (string skill in owned.Split(", "))
        {
            Skills.Add(new Skill(SkillTypes.Get(skill.Split(' ')[0]), int.Parse(skill.Split(' ')[1])));
        }
    }

    /// <summary>
    /// The selector draws from a generator of its own made from the seed, so its offers don't
    /// depend on what the battle has drawn.
    /// </summary>
    private SkillsSelector Open(Cards cards, uint seed) =>
        new(battle.Get<AvailableSkills>(), Skills, Rules, cards, new BattleRandom(new BattleSettings(seed)));

    private sealed class Cards(Func<IReadOnlyList<Skill>, Skill?> choose) : ISkillsSelectorHandler
    {
        public IReadOnlyList<Skill> Offer { get; private set; } = [];

        public IReadOnlyList<Skill> Alternative { get; private set; } = [];

        public Task<Skill?> SelectSkill(IReadOnlyList<Skill> offer, IReadOnlyList<Skill> alternative)
        {
            (Offer, Alternative) = (offer, alternative);
            // The offer is stored before the choice is made, and the task is already finished, so
            // a test never waits for a player.
            return Task.FromResult(choose(offer));
        }
    }
}
