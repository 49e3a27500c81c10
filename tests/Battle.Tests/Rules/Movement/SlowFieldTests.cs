/*
 * Checks that a SlowField lowers the speed modifier of a creep within its reach and that the
 * modifier goes back once the field is gone.
 */
namespace Brightloom.Vantra.Battle.Tests.Rules.Movement;

public sealed class SlowFieldTests
{
    [Fact]
    public void Enemies_are_slow_only_while_they_stand_in_a_field()
    {
        using var battle = new TestBattle();
        Entity edge = battle.AddCreep(new Vector2(7, 0)), outside = battle.AddCreep(new Vector2(0, 3));
        // Scale multiplies the radius: from X 5 the small field reaches to 6 and the great one to
        // 7. The creep at 7 therefore feels just the great one, and after its move to 6 the small
        // one.
        Entity small = AddField(scale: 1, slowing: 0.2f), great = AddField(scale: 2, slowing: 0.5f);
        battle.Steps(2);
        Assert.Equal((-0.5f, 0), (Slowing(edge), Slowing(outside)));

        battle.Of<LocalTransform>(edge).Point = new Vector2(6, 0);
        battle.World.Destroy(great);
        battle.Steps(1);
        Assert.Equal(-0.2f, Slowing(edge));

        battle.World.Destroy(small);
        battle.Steps(1);
        Assert.Equal(0, Slowing(edge));

        Entity AddField(float scale, float slowing)
        {
            Entity field = battle.World.Create();
            battle.World.Add(field, LocalTransform.AtPoint(new Vector2(5, 0), scale: scale));
            battle.World.Add(field, new SlowField { Radius = 1, Slowing = slowing });
            return field;
        }

        float Slowing(Entity creep) => battle.Of<MoveSpeed>(creep).Modifier;
    }
}
