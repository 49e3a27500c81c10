/*
 * Moves a thrown flask by hand towards a fixed target and reads how far its picture is lifted at
 * each place.
 */
using Brightloom.Engine.Sound;
using Brightloom.Vantra.Battle.Show.Looks;

namespace Brightloom.Vantra.Battle.Tests.Show.Looks;

public sealed class FlyInArcTests
{
    [Fact]
    public void What_is_thrown_is_highest_half_way_and_lands_on_the_ground()
    {
        using var battle = new TestBattle(speaker: new SilentSound());
        Entity flask = battle.World.Create();
        battle.World.Add(flask, LocalTransform.AtPoint(new(20, 0)));
        battle.World.Add(flask, default(Appearance) with { Frames = battle.Loop.Platform.Pictures.Frames("Shots/Molotov") });
        battle.World.Add(flask, new MovingTarget { Position = new(24, 0) });
        battle.World.Add(flask, default(FlyInArc));

        // The way from 20 to 24 is 4 long. With t as the share travelled, the expected lifts
        // follow 4 * 1.6 * t * (1 - t): 1.2 at 21 (t = 0.25), 1.6 at 22 and 0 at both ends.
        float[] heights = [.. new[] { 20f, 21, 22, 24 }.Select(HeightAt)];

        Assert.Equal([0, 1.2f, 1.6f, 0], heights, (one, other) => Math.Abs(one - other) < 1e-4f);

        float HeightAt(float x)
        {
            battle.Of<LocalTransform>(flask).Point = new Vector2(x, 0);
            battle.Steps(1);
            return battle.Of<Appearance>(flask).Lift;
        }
    }
}
