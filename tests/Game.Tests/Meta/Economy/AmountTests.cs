using Brightloom.Vantra.Meta.Economy;

namespace Brightloom.Vantra.Tests.Meta.Economy;

public sealed class AmountTests
{
    [Theory]
    [InlineData(999.9, "999")]
    [InlineData(998_500, "998.5k")]
    [InlineData(999_500, "1.0M")]
    [InlineData(9.994e47, "999.4Gg")]
    [InlineData(9.995e47, "Infinity")]
    [InlineData(-2500, "-2500")]
    [InlineData(double.NaN, "0")]
    public void Large_amounts_are_written_short(double value, string text) => Assert.Equal(text, new Amount(value).ToString());
}
