/*
 * Fights in a running game and checks what is recorded about it. The first test begins two runs
 * and reads the tries per episode, along with the analytics data that are extended from them. The
 * second takes the summary of a run before it, at its start, in its midst and after it was
 * aborted, and compares these with each other.
 */
using Brightloom.Framework.Analytics;
using Brightloom.Vantra.Battle.Rules.Drops;
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Battle.Rules.Statistics;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Tests.Meta.Progression;

public sealed class RunStatisticsTests
{
    [Fact]
    public void Each_run_that_begins_is_a_try_of_its_episode()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        var tries = game.Resolve<IProgressionStatisticsHolder>();
        // Before the first run there is no current episode, so the number is 0, although the
        // player could already fight in 1.
        Assert.Equal((0, 0), (tries.CurrentEpisode, tries.CurrentEpisodeTries));

        game.Fight();
        game.GoHome();
        game.WaitForLobby();
        game.Fight();

        Assert.Equal((1, 2, 2, 0), (tries.CurrentEpisode, tries.CurrentEpisodeTries, tries.TotalEpisodesTries, tries.GetTriesPerLevel(2)));
        // Of the three movements tried, only spent energy gets a sub source, namely the number of
        // the try it paid for.
        Assert.Equal(2, SubSource("energy", "out"));
        Assert.Null(SubSource("energy", "in"));
        Assert.Null(SubSource("soft", "out"));

        // Extend writes into the dictionary it is handed; a key it leaves out is read as null.
        object? SubSource(string resource, string action)
        {
            var data = new Dictionary<string, object?> { ["res_type"] = resource, ["action_type"] = action };
            game.Resolve<IAnalyticsEventDataExtender>().Extend("res_move", data);
            return data.GetValueOrDefault("sub_source");
        }
    }

    [Fact]
    public void The_run_can_be_summed_up_at_any_moment_and_after_its_end()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        var run = game.Resolve<IEpisodeStatisticsProvider>();
        Assert.Null(run.Get());

        game.Fight();
        EpisodeStatistics start = run.Get()!;
        Assert.Equal((1, 100, 0, true), (start.PlayerLevel, start.PlayerHp, start.BossIndex, start.GameDuration < 1));

        var drops = game.Resolve<DropsHandler>();
        // The flag keeps this bomb out of the amount and the total, but its pickup time is still
        // recorded: one bomb, two times.
        drops.Process(new BombDroppable());
        drops.Process(new BombDroppable(), ignoreByStatistic: true);
        drops.Process(new ExperienceDroppable(1));
        // Waits for a kill, so that damage has certainly been dealt when the summary is taken.
        game.PlayUntil(() => run.Get()!.KilledCreeps > 0);
        game.Resolve<SkillsActivator>().Activate(new Skill(SkillTypes.Dart, 2), fromWheelOfFortune: true);
        EpisodeStatistics now = run.Get()!;
        Assert.Equal((1, 2, 1), (now.BombAmount, now.BombPickupTimes.Count, now.TotalDropPicked));
        Assert.Equal((1, 2, 1), (now.LastSpawnedWave, now.SkillLevelUpsAmount, now.WheelOfFortuneSkillsAmount));
        Assert.True(now.ActualDamage > 0 && now.FullDps >= now.ActualDps);
        // Each level-up holds the damage dealt until the next one, so together they must make up
        // the whole, within rounding.
        Assert.Equal(now.ActualDamage, now.SkillLevelUpsWithDamage.Sum(levelUp => levelUp.DamageToNext), 0.01);

        game.Resolve<IStageFlow>().AbortLevel();
        game.WaitForLobby();
        // The summary outlives the run. Creeps may have died between the last look and the abort,
        // hence at least as many, not equally many.
        Assert.True(run.Get()!.KilledCreeps >= now.KilledCreeps);
    }
}
