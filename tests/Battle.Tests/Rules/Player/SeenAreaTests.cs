/*
 * Runs SeenArea in a whole TestBattle and checks where the middle of the picture lies and how wide
 * it is while a boss or his mark comes and goes. One test looks at settled values after many
 * steps. The other compares each frame with the one before, so that a jump shows up even if the
 * end result is right.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Player;

public sealed class SeenAreaTests
{
    [Theory]
    [InlineData(false, 60)]
    [InlineData(true, 7)]
    public void The_picture_leans_towards_a_boss_and_his_mark_but_never_far_and_goes_back_when_he_is_gone(bool isMark, float distance)
    {
        using var battle = new TestBattle();
        var seen = battle.Get<SeenArea>();
        Entity boss = battle.AddCreep(new Vector2(0, distance), hp: 1e6f);
        if (isMark)
        {
            battle.World.Add<BossMarker>(boss);
        }
        else
        {
            battle.World.Add<BossTag>(boss);
        }

        battle.Steps(180);
        // The range shuts out both a picture that stays at the origin and one that follows the
        // boss: with him 60 away, the middle still ends at most 5 up.
        Assert.InRange(seen.Middle.Y, 1.5f, 5);

        battle.World.Destroy(boss);
        battle.Steps(240);
        Assert.InRange(seen.Middle.Length(), 0, 0.1f);
    }

    [Fact]
    public void It_turns_and_widens_softly_for_a_boss_from_whom_the_hero_flees_also_when_he_is_gone_at_once()
    {
        using var battle = new TestBattle();
        var seen = battle.Get<SeenArea>();
        Vector2 step = new(0, -0.08f);
        battle.Steps(1);
        Entity mark = battle.AddCreep(new Vector2(0, 7));
        battle.World.Add<BossMarker>(mark);
        (Vector2 Place, Vector2 Way, float Width) before = (seen.Middle, step, seen.Size.X);
        float widest = 0;
        for (int i = 0; i < 400; i++)
        {
            battle.Of<LocalTransform>(battle.Hero).Point += step;
            battle.Steps(1);
            if (i == 150)
            {
                battle.World.Destroy(mark);
            }

            Vector2 way = seen.Middle - before.Place;
            // This limits the change of movement, not the movement itself: following the hero at
            // 0.08 a frame passes, but starting or stopping at that speed within one frame would
            // not.
            Assert.InRange(Vector2.Distance(way, before.Way), 0, 0.04f);
            Assert.InRange(seen.Size.X - before.Width, -0.15f, 0.15f);
            before = (seen.Middle, way, seen.Size.X);
            widest = Math.Max(widest, seen.Size.X);
        }

        Assert.True(widest > seen.Size.X + 1);
    }
}
