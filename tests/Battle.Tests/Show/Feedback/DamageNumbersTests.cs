/*
 * Checks how damage numbers are shortened and how many of them are shown at once.
 */
using Brightloom.Vantra.Battle.Show.Feedback;

namespace Brightloom.Vantra.Battle.Tests.Show.Feedback;

public sealed class DamageNumbersTests
{
    [Theory]
    [InlineData(9999.9f, "9999")]
    [InlineData(12_345, "12K")]
    [InlineData(999_999, "999K")]
    [InlineData(1_999_999, "1M")]
    public void Numbers_are_written_short(float number, string expected)
    {
        Span<char> text = stackalloc char[NumberText.MostLetters];
        // Write returns the number of letters used, and only those are compared. Digits are cut
        // off and not rounded, so 1,999,999 is 1M.
        Assert.Equal(expected, text[..NumberText.Write(number, text)].ToString());
    }

    [Fact]
    public void Numbers_step_aside_in_a_crowd_but_not_for_critical_hits()
    {
        using var battle = new TestBattle();
        DamageNumbers numbers = battle.Get<DamageNumbers>();
        Entity target = battle.World.Create();
        // The second hit falls on the same target and the third, on another one, lands only 0.2
        // away, so a single number remains.
        numbers.Show(NumberKind.Hit, 5, Vector2.Zero, target);
        numbers.Show(NumberKind.Hit, 5, Vector2.Zero, target);
        numbers.Show(NumberKind.Hit, 5, new Vector2(0.2f, 0), battle.World.Create());
        Assert.Equal(1, numbers.Count);

        // A hundred targets, each one unit from the next, so that the crowd as a whole limits the
        // count. Critical hits must still find at least five more places, though not without end.
        Fill(NumberKind.Hit);
        int usual = numbers.Count;
        Assert.InRange(usual, 5, 20);

        Fill(NumberKind.Critical);
        Assert.InRange(numbers.Count, usual + 5, 40);

        numbers.Advance(10, hero: default);
        Assert.Equal(0, numbers.Count);

        void Fill(NumberKind kind)
        {
            for (int i = 0; i < 100; i++)
            {
                numbers.Show(kind, 5, new Vector2(i, 1), battle.World.Create());
            }
        }
    }
}
