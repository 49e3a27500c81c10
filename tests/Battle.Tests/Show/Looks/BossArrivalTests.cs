/*
 * Sends one boss into a shown battle and checks two moments of his arrival: high up with the
 * spotlight on soon after he appears, and at rest some time later.
 */
using Brightloom.Engine.Sound;
using Brightloom.Vantra.Battle.Show.Arena;
using Brightloom.Vantra.Battle.Show.Looks;
using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Tests.Show.Looks;

public sealed class BossArrivalTests
{
    [Fact]
    public void A_boss_drops_from_above_while_it_is_dark_around_him_and_then_looks_like_himself()
    {
        using var battle = new TestBattle(speaker: new SilentSound());
        battle.World.Create(StageEntity.Create(StageBoundariesData.Unrestricted));
        SampleBoss.Send(battle.Get<Container>(), "boss_spindle");
        // Stops at the first step in which the boss exists, so the 6 steps below count from his
        // arrival. The limit of 200 keeps a boss who never comes from hanging the test.
        for (int i = 0; i < 200 && battle.World.Of<BossTag>().Count == 0; i++)
        {
            battle.Steps(1);
        }

        Entity boss = battle.World.Of<BossTag>().Only();
        battle.Steps(6);
        Assert.True(battle.Of<Appearance>(boss).Lift > 8 && battle.Get<Spotlight>().Strength > 0.5f);

        battle.Steps(60);
        Assert.Equal((0, Vector2.One, 0), (battle.Of<Appearance>(boss).Lift, battle.Of<Appearance>(boss).Stretch, battle.Get<Spotlight>().Strength));
    }
}
