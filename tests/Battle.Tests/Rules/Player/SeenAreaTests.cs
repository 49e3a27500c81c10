namespace Brightloom.Vantra.Battle.Tests.Rules.Player;

public sealed class SeenAreaTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_picture_leans_towards_a_boss_and_his_mark_but_never_far_and_goes_back_when_he_is_gone(bool isMark)
    {
        using var battle = new TestBattle();
        var seen = battle.Get<SeenArea>();
        Entity boss = battle.AddCreep(new Vector2(0, 60), hp: 1e6f);
        if (isMark)
        {
            battle.World.Add<BossMarker>(boss);
        }
        else
        {
            battle.World.Add<BossTag>(boss);
        }

        battle.Steps(180);
        Assert.InRange(seen.Middle.Y, 1.5f, 3);

        battle.World.Destroy(boss);
        battle.Steps(180);
        Assert.InRange(seen.Middle.Length(), 0, 0.1f);
    }
}
