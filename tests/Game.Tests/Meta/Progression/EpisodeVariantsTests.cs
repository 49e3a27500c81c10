/*
 * Checks how the variants of an episode get their probabilities and how long a player keeps the
 * one they were given. The first test asks VariantDistributionConfig directly and compares its
 * answer as text. The second builds an EpisodeVariantsProvider over a list of table ids, then
 * changes the weights and the list between calls to see which of them the answer follows.
 */
using Brightloom.Vantra.Battle.Rules.Episodes;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Progression;

public sealed class EpisodeVariantsTests
{
    /// <summary>
    /// Weights are percents. In the second row 30 and 30 leave .40 for c, which then comes first as
    /// the likeliest. 150 and 50 exceed 100 and are scaled by their sum of 200, leaving c nothing.
    /// A weight whose table is gone is dropped, so default rises from 50 to 1.00.
    /// </summary>
    [Theory]
    [InlineData("", "default b c", "default .33, b .33, c .33")]
    [InlineData("default 30, b 30", "default b c", "c .40, default .30, b .30")]
    [InlineData("default 150, b 50", "default b c", "default .75, b .25, c .00")]
    [InlineData("default 50, gone 50", "default", "default 1.00")]
    [InlineData("default 0", "default", "default .00")]
    public void Variants_without_a_weight_share_what_is_left(string weights, string tables, string expected)
    {
        var config = new VariantDistributionConfig();
        if (weights != "")
        {
            config.Variants["episode.market"] = weights.Split(", ").Select(weight => weight.Split(' ')).ToDictionary(pair => pair[0], pair => float.Parse(pair[1]));
        }

        Assert.Equal(expected, string.Join(", ", config.GetDistribution("episode.market", tables.Split(' ')).Select(variant => $"{variant.Name} {variant.Probability:#.00}")));
    }

    [Fact]
    public void A_player_keeps_their_variant_as_long_as_its_table_exists()
    {
        // "marketing" only begins like "market"; it has no underscore and variant name after it.
        var tables = new Tables { "market", "market_b", "marketing" };
        var config = new VariantDistributionConfig { Variants = { ["episode.market"] = new() { ["b"] = 100 } } };
        using var lobby = new TestLobby();
        var variants = new EpisodeVariantsProvider(tables, config);
        lobby.Resolve<Keystave.Injection.IInjector>().InjectTo(variants);
        Assert.Equal("b", variants.GetVariantFor("episode.market"));

        // The weights now rule b out, so getting b after saving and loading proves that it was
        // remembered and not drawn again.
        config.Variants["episode.market"] = new() { ["default"] = 100 };
        SaveComponent saved = ((ISaveable)variants).Serialize();
        ((ISaveable)variants).Deserialize(saved, default);
        Assert.Equal("b", variants.GetVariantFor("episode.market"));

        tables.Remove("market_b");
        Assert.Equal("", variants.GetVariantFor("episode.market"));
        Assert.Equal("", variants.GetVariantFor("episode.without_tables"));
    }

    /// <summary>
    /// Serves as the list that the test edits and as the config that the provider asks, so a
    /// removed id is gone at the next call.
    /// </summary>
    private sealed class Tables : List<string>, IMultiConfig<IStageCompoundConfig>
    {
        public IStageCompoundConfig? GetById(string id) => Contains(id) ? new StageCompoundConfig() : null;

        public IReadOnlyCollection<IStageCompoundConfig> GetAll() => [];

        public IReadOnlyDictionary<string, IStageCompoundConfig> GetAllWithKeys() => this.ToDictionary(id => id, id => GetById(id)!);
    }
}
