/*
 * Activates boosters as skills and reads what they leave behind in gold, owned skills and hit
 * points.
 */
using Newtonsoft.Json;

namespace Brightloom.Vantra.Battle.Tests.Rules.Skills;

public sealed class BoosterTests
{
    [Fact]
    public void Gold_grows_with_the_income_and_comes_each_time()
    {
        using var battle = new TestBattle();
        var activator = battle.Get<SkillsActivator>();
        activator.Activate(new Skill(SkillTypes.IncreaseGoldIncome, 2));
        battle.Steps(3);
        foreach (string type in new[] { "GoldSafe", "GoldSupplies", "GoldSupplies" })
        {
            var config = JsonConvert.DeserializeObject<BoosterConfig>($$"""{ "type": "{{type}}", "id": "small" }""")!;
            activator.Activate(new Skill(config.Create(gold: 50)!, 1));
        }

        // The three boosters are worth 300 together before the income skill adds its 16 percent.
        // The second GoldSupplies pays again, yet the list of owned skills names it once.
        Assert.Equal(300 * 1.16f, battle.Get<PlayerGold>().Value, 3);
        Assert.Equal(["IncreaseGoldIncome", "GoldSafe", "GoldSupplies"], battle.Get<PlayerSkills>().Owned.Select(skill => skill.Type.Id));
        Assert.Null(new BoosterConfig("Pistol", "").Create());
    }

    [Fact]
    public void Tea_heals_a_share_and_what_the_hero_has_learnt()
    {
        using var battle = new TestBattle();
        battle.Of<HitPoints>(battle.Hero).HitWith(90, DamageType.Melee);
        battle.World.Add(battle.Hero, new AdditionalHeal { Value = 7 });
        battle.Get<HealBoosterValue>().Addition = 10;
        battle.Get<SkillsActivator>().Activate(new Skill(SkillTypes.HealBooster, 1));
        battle.Steps(1);
        // The hit leaves 10 of 100 hit points. Of the 47 that come back, 7 are the AdditionalHeal,
        // 10 the Addition and 30 the tea's own share.
        Assert.Equal(57, battle.Of<HitPoints>(battle.Hero).Value, 3);
    }
}
