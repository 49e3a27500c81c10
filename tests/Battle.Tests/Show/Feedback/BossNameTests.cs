/*
 * Checks that a boss's name depends on the night: a text for boss and episode together goes before
 * the boss's own.
 */
using Brightloom.Framework.Localization;
using Brightloom.Vantra.Battle.Show.Feedback;

namespace Brightloom.Vantra.Battle.Tests.Show.Feedback;

public sealed class BossNameTests
{
    [Theory]
    [InlineData("boss_iron", "episode.tower", "Bell-ringer Iron")]
    [InlineData("boss_iron", "episode.snow", "Grandfather Iron")]
    [InlineData("boss_big_kite", "episode.snow", "Big Kite")]
    public void A_boss_may_go_by_another_name_in_one_night(string boss, string episode, string expected)
    {
        using var battle = new TestBattle(hasHero: false);
        // There is no text for boss_iron_snow, so the snow night falls back to boss_iron. The kite
        // has no text at all and gets its name from its id.
        Localize.InitTexts(new Dictionary<string, string> { ["boss_iron"] = "Grandfather Iron", ["boss_iron_tower"] = "Bell-ringer Iron" });
        battle.Get<IStageSelector>().Select(new StageData(episode, BattleMode.Default, 1));
        battle.Get<BossInfoProvider>().RegisterBoss(boss);
        Assert.Equal(expected, battle.Get<BossNameProvider>().GetBossName());
    }
}
