/*
 * Feeds touches and keys into the input of a running battle and reads the hero's Velocity
 * afterwards. The order is always input, then a step, then the reading, because the velocity
 * follows the input only when the battle takes a step. A drag counts from the point where the
 * thumb came down, so every press in these tests sets a new starting point.
 */
using Brightloom.Engine.Input;
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Tests.Rules.Player;

public sealed class SteeringTests
{
    private const float Speed = 4.6f;

    [Fact]
    public void The_hero_answers_the_thumb_in_the_same_frame()
    {
        using var battle = new TestBattle();
        PlayerInput input = battle.Loop.Input;
        var press = new Vector2(300, 900);

        input.PointerDown(press);
        Assert.Equal(Vector2.Zero, Step());
        input.PointerMove(press + new Vector2(3, 0));
        Assert.Equal(Vector2.Zero, Step());
        input.PointerMove(press + new Vector2(0, -4));
        // Three pixels are still within the dead zone and four are beyond it. Up on the screen is
        // negative y but positive y in the world, so a drag of -4 gives +Speed.
        Assert.Equal(new Vector2(0, Speed), Step());

        // The length of the drag doesn't matter, and in the dead zone the hero keeps his way.
        input.PointerMove(press + new Vector2(400, 0));
        Assert.Equal(new Vector2(Speed, 0), Step());
        input.PointerMove(press);
        Assert.Equal(new Vector2(Speed, 0), Step());
        input.PointerUp(press);
        Assert.Equal(Vector2.Zero, Step());

        // A quick flick may come within one frame.
        input.PointerDown(press);
        input.PointerMove(press + new Vector2(-50, 0));
        Assert.Equal(new Vector2(-Speed, 0), Step());

        Vector2 Step()
        {
            battle.Steps(1);
            return battle.Of<Velocity>(battle.Hero).Value;
        }
    }

    [Fact]
    public void A_thumb_that_comes_down_in_a_pause_steers_as_soon_as_the_fight_goes_on()
    {
        using var battle = new TestBattle();
        PlayerInput input = battle.Loop.Input;
        input.PointerDown(new Vector2(300, 900));
        battle.Steps(1);

        battle.Run.Pause();
        input.PointerUp(new Vector2(300, 900));
        input.PointerDown(new Vector2(600, 200));
        battle.Steps(1);
        // This is a move to the right only if measured from the press made during the pause. From
        // the first press at (300, 900) it would be (350, -700), which is mostly up, and the check
        // below would fail.
        input.PointerMove(new Vector2(650, 200));
        battle.Steps(1);
        battle.Run.Resume();
        battle.Steps(1);

        Assert.Equal(new Vector2(Speed, 0), battle.Of<Velocity>(battle.Hero).Value);
    }

    /// <summary>
    /// Two keys together give a direction of length 1, so the hero is no faster on a diagonal, and
    /// opposite keys cancel out even if one is an arrow and the other a letter.
    /// </summary>
    [Theory]
    [InlineData(new[] { Key.D }, 1, 0)]
    [InlineData(new[] { Key.Up, Key.Left }, -0.7071f, 0.7071f)]
    [InlineData(new[] { Key.Down, Key.W }, 0, 0)]
    public void Keys_steer_too(Key[] keys, float x, float y)
    {
        using var battle = new TestBattle();
        Array.ForEach(keys, battle.Loop.Input.KeyDown);
        battle.Steps(1);
        Assert.True(Vector2.Distance(new Vector2(x, y) * Speed, battle.Of<Velocity>(battle.Hero).Value) < 0.01f);
    }
}
