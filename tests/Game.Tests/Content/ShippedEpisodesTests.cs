/*
 * Compares shipped tables that refer to each other by id, where a slip in one would leave the
 * other without its partner. Boss waves are held against the weapons known to the reports and
 * against the names on the health bars, and skills that are held back against the episodes that
 * unlock them.
 */
using Brightloom.Engine.Resources;
using Brightloom.Vantra.Analytics.Runs;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Show.Feedback;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Configuration;

namespace Brightloom.Vantra.Tests.Content;

public class ShippedEpisodesTests
{
    private static readonly ResourceFiles Resources = new(ResourceFiles.FindFolder());
    private readonly LocalConfigLoader configs = new(Resources);

    [Fact]
    public void Reports_know_the_weapons_of_every_boss()
    {
        IBossWeaponsConfig weapons = configs.Load<IBossWeaponsConfig>();

        Assert.All(configs.Load<IStagesProgressionConfig>().AllStages(), episode =>
        {
            // The id episode.3 leads to Configs/ep_3.csv.
            string table = $"Configs/ep_{episode.Id.Replace("episode.", "")}.csv";
            // The raw rows are searched: BossWaveAsset may stand in any cell, but the boss is read
            // from the fourth, so moving that column breaks this test.
            foreach (string[] boss in Table.Read(table, Resources.ReadText(table)).Where(row => row.Contains("BossWaveAsset")))
            {
                Assert.True(weapons.Weapons(episode.Id, boss[3]).Count > 0, $"{boss[3]} has no row for {episode.Id} in Configs/episodes_end_boss.csv.");
            }
        });
    }

    [Fact]
    public void Bosses_are_announced_by_the_name_that_their_health_bar_shows()
    {
        IReadOnlyDictionary<string, string> names = configs.Load<IBossNameConfig>().Names;
        Assert.All(configs.LoadAll<IStageCompoundConfig>().GetAllWithKeys(), night =>
        {
            foreach (WaveRecord boss in night.Value.StageConfig.Values.Where(wave => wave.IsBoss))
            {
                // Single throws unless exactly one announcement row has this id.
                string told = night.Value.AnnouncementWavesConfig.Values.Single(row => row.Id == boss.AnnounceId).MessageKey;
                // Names are kept by boss and night together, as in boss_x.3. Where there is none,
                // the message key must be empty too.
                Assert.Equal(names.GetValueOrDefault($"{boss.CreepId}.{night.Key}", ""), told);
            }
        });
    }

    [Fact]
    public void Every_skill_that_is_held_back_comes_with_an_episode()
    {
        ISkillBlacklistConfig skills = configs.Load<ISkillBlacklistConfig>();
        IStagesProgressionConfig story = configs.Load<IStagesProgressionConfig>();

        Assert.All(skills.BlackList, id => SkillTypes.Get(id));
        Assert.All(skills.UnlockOnEpisode.Keys, id => Assert.NotEqual(0, story.GetStageNumber(id)));
        // Neither side is made distinct, so a skill fails here if no episode unlocks it, and also
        // if two do.
        Assert.Equal(skills.BlackList.Order(), skills.UnlockOnEpisode.Values.SelectMany(ids => ids).Order());
    }
}
