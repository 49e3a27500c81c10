/*
 * Checks how an achievement with several stages counts, reports and pays them. The first test
 * plays short strings of deeds on an Achievement and compares its value, current target and number
 * of stages reported as earned. The second follows GetEquipAchievement, whose stages ask for
 * grades of equipment, through saving, restoring and a longer list of stages.
 */
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Missions;

namespace Brightloom.Vantra.Tests.Meta.Missions;

public sealed class AchievementTests
{
    /// <summary>"+" does more of it, "=" has so much of it, "c" claims. Targets are 10, 50 and 100.</summary>
    [Theory]
    [InlineData("+9", "9/10", 0)]
    [InlineData("+60", "60/10 to claim", 1)]
    [InlineData("+60 c", "60/50 to claim", 1)]
    [InlineData("+60 c c", "60/100", 1)]
    [InlineData("+12 +5 +40", "57/10 to claim", 2)]
    [InlineData("=12 =7 c", "12/50", 1)]
    [InlineData("+100 c c c +50 =900", "100/100 done", 1)]
    [InlineData("+2000000000 +2000000000", "2147483647/10 to claim", 1)]
    public void What_goes_beyond_one_stage_counts_for_the_next(string deeds, string expected, int earned)
    {
        var achievement = new Achievement(new AchievementConfig { Targets = [10, 50, 100], Rewards = [1, 2, 3] });
        int rewards = 0;
        // Counts the reports and not the stages passed: "+60" goes beyond 10 and 50 but reports
        // once, while "+12 +5 +40" reports at 12 and again at 57.
        achievement.Moved += (_, hasEarned) => rewards += hasEarned ? 1 : 0;

        foreach (string deed in deeds.Split(' '))
        {
            // Adding stops at the largest int, as the case with two times 2000000000 shows.
            // Measuring keeps the highest value: 7 after 12 leaves 12.
            Action act = deed[0] switch
            {
                '+' => () => achievement.Add(int.Parse(deed[1..])),
                '=' => () => achievement.Measure(int.Parse(deed[1..])),
                _ => achievement.Claim,
            };
            act();
        }

        string state = achievement.IsClaimedAllRewards ? " done" : achievement.HasNotClaimedReward ? " to claim" : "";
        Assert.Equal((expected, earned), ($"{achievement.CurrentValue}/{achievement.TargetValue}{state}", rewards));
    }

    [Fact]
    public void A_grade_that_came_before_its_turn_counts_when_that_comes()
    {
        var config = new AchievementConfig { Targets = [1, 1, 1], Rewards = [1, 1, 1], Grades = ["good", "exc0", "leg0"] };
        var grades = new GetEquipAchievement(config);
        grades.Collect(EquipmentGrade.Excellent);
        grades.Collect(EquipmentGrade.Better);
        // The first stage asks for "good", so neither grade collected so far offers a reward, yet
        // the excellent one must be remembered for stage two.
        Assert.False(grades.HasNotClaimedReward);

        grades.Collect(EquipmentGrade.Good);
        var restored = new GetEquipAchievement(config);
        restored.Restore(grades.GetState());
        var reported = new List<int>();
        // Subscribed after restoring, so stage one, which was earned before, isn't in the list.
        restored.Moved += (_, hasEarned) => reported.AddRange(hasEarned ? [restored.CompletedStages] : []);
        restored.Claim();
        Assert.True(restored.HasNotClaimedReward);
        restored.Claim();
        Assert.False(restored.HasNotClaimedReward);
        restored.Collect(EquipmentGrade.Legendary);
        Assert.Equal([2, 3], reported);

        restored.Claim();
        // The stage is added once the first three are claimed; a restored state must not take the
        // new one for reached.
        config.Targets.Add(1);
        config.Rewards.Add(1);
        config.Grades.Add("epc0");
        var extended = new GetEquipAchievement(config);
        extended.Restore(restored.GetState());
        Assert.False(extended.HasNotClaimedReward);
    }
}
