using Brightloom.Vantra.Audio;
using Brightloom.Vantra.Battle.Show.Sounds;

namespace Brightloom.Vantra.Battle.Tests.Show.Sounds;

public sealed class BossSoundTests
{
    [Theory]
    [InlineData("episode.snow", "boss_bear", "boss_bear_snow.appear", "boss_bear.death")]
    [InlineData("episode.canal", "boss_bear", "boss_bear.appear", "boss_bear.death")]
    [InlineData("episode.snow", "boss_moth", "boss_appear", "boss_death")]
    public void A_boss_has_the_sounds_that_fit_him_best(string episode, string boss, string appears, string dies)
    {
        using var battle = new TestBattle(hasHero: false);
        Dictionary<string, SoundSettings> sounds = battle.Get<SoundTable>().Sounds;
        sounds.Clear();
        sounds["boss_bear_snow.appear"] = sounds["boss_bear.appear"] = sounds["boss_bear.death"] = new SoundSettings();
        battle.Get<IStageSelector>().Select(new StageData(episode, BattleMode.Default, 1));

        EntitySounds own = battle.Get<BossSoundProvider>().Of(boss);
        Assert.Equal((appears, dies), (own.Start, own.End));
    }
}
