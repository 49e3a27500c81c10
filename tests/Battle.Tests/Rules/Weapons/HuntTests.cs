namespace Brightloom.Vantra.Battle.Tests.Rules.Weapons;

public sealed class HuntTests
{
    /// <summary>In degrees: where it flies, where the prey is, how far it can turn, where it then flies.</summary>
    [Theory]
    [InlineData(0, -10, -30, -10)]
    [InlineData(0, -50, -30, -30)]
    [InlineData(0, 20, -30, -30)]
    [InlineData(-175, 175, -30, 175)]
    [InlineData(0, 0.01f, -30, 0)]
    [InlineData(0, 50, 30, 30)]
    [InlineData(0, -20, 30, 30)]
    public void It_turns_its_own_way_round_and_stops_at_the_prey(float from, float prey, float turn, float to)
    {
        const float degree = MathF.PI / 180;
        var direction = Directions.At(from * degree);
        HuntSystem.Turn(ref direction, Directions.At(prey * degree) * 5, turn * degree);
        Assert.Equal(0, (direction - Directions.At(to * degree)).Length(), 3);
    }
}
