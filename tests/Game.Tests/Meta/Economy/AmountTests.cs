/*
 * Checks how amounts are written, short and exact: digits are cut and not rounded, so 12 460 is
 * 12.4k and not 12.5k.
 */
using Brightloom.Engine.Frame;
using Brightloom.Vantra.Meta.Economy;

namespace Brightloom.Vantra.Tests.Meta.Economy;

public sealed class AmountTests
{
    [Theory]
    [InlineData(999.9, "999")]
    [InlineData(1180, "1.1k", "1180")]
    [InlineData(9999.9, "9.9k", "9999")]
    [InlineData(998_500, "998.5k")]
    [InlineData(12_460, "12.4k")]
    [InlineData(999_999, "999.9k")]
    [InlineData(9.999e47, "999.9Gg")]
    [InlineData(1e48, "Infinity")]
    [InlineData(-2500, "-2500")]
    [InlineData(double.NaN, "0")]
    [InlineData(15_000, "15,0k", null, "de")]
    public void Large_amounts_are_written_short_or_where_they_are_compared_almost_in_full_and_never_as_more_than_there_is(double value, string text, string? exactText = null, string language = "en")
    {
        // The lobby has to be there before the amounts are written, because its language sets the
        // decimal separator: 15 000 is "15,0k" in German. Without an exactText both forms must be
        // the same.
        using var lobby = new TestLobby(Platform.Headless() with { Language = language });

        Assert.Equal((text, exactText ?? text), (new Amount(value).ToString(), new Amount(value).ToExactText()));
    }
}
