/*
 * Checks which sounds a boss gets and which warnings are heard during his fight. The first test
 * asks the provider directly after replacing the sound table; the second plays a fight and reads
 * the recorded names.
 */
using Brightloom.Vantra.Battle.Show.Sounds;
using Brightloom.Vantra.Style.Audio;
using Keystave.Injection;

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
        // With just these three entries, the snow stage finds its own "appear" but no snow "death"
        // and falls back to "boss_bear.death". The moth has no entry at all and gets the general
        // "boss_appear" and "boss_death".
        sounds["boss_bear_snow.appear"] = sounds["boss_bear.appear"] = sounds["boss_bear.death"] = new SoundSettings();
        battle.Get<IStageSelector>().Select(new StageData(episode, BattleMode.Default, 1));

        EntitySounds own = battle.Get<BossSoundProvider>().Of(boss);
        Assert.Equal((appears, dies), (own.Start, own.End));
    }

    [Theory]
    [InlineData("boss_spindle")]
    [InlineData("boss_bear")]
    public void Who_looks_elsewhere_hears_an_attack_come(string boss)
    {
        var speaker = new RecordedSpeaker();
        using var battle = new TestBattle(speaker: speaker);
        battle.World.Create(StageEntity.Create(StageBoundariesData.Unrestricted));
        // The hero must outlive 360 steps of attacks.
        battle.Of<HitPoints>(battle.Hero) = new HitPoints(float.MaxValue);
        SampleBoss.Send(battle.Get<Container>(), boss);
        battle.Steps(120 + 180 + 60);
        // Other sounds of the fight are filtered out; the two warnings must come once each and in
        // this order.
        Assert.Equal(["Battle/Warnings/boss-warning", "Battle/Warnings/boss-rush"], speaker.Played.Where(sound => sound.StartsWith("Battle/Warnings/boss-", StringComparison.Ordinal)));
    }
}
