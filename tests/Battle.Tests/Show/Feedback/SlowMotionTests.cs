/*
 * Counts the steps in which the battle runs slower than normal after an enemy is tagged for
 * destruction.
 */
using Brightloom.Engine.Sound;

namespace Brightloom.Vantra.Battle.Tests.Show.Feedback;

public class SlowMotionTests
{
    [Theory]
    [InlineData("round", false, 0)]
    [InlineData("crowned-needles", false, 5)]
    [InlineData("crowned-needles", true, 0)]
    [InlineData("boss_bear", false, 5)]
    public void The_battle_is_slow_for_a_moment_when_somebody_great_is_beaten(string enemy, bool isOnlyClearedAway, int expected)
    {
        using var battle = new TestBattle(speaker: new SilentSound());
        Entity creep = battle.World.Create(battle.Get<IReadOnlyList<ISpawnables>>().Get(enemy));
        battle.Steps(2);
        // Being beaten and being cleared away use the same tag, and DoNotProduceDrops tells them
        // apart: with it, even "crowned-needles" must cause no slow step.
        battle.World.Add(creep, new DestroyEntityTag { DoNotProduceDrops = isOnlyClearedAway });
        int slow = 0;
        for (int i = 0; i < 20; i++)
        {
            battle.Steps(1);
            // Five slow steps out of 20 also prove that the pace recovers.
            slow += battle.Run.Pace < 1 ? 1 : 0;
        }

        Assert.Equal(expected, slow);
    }
}
