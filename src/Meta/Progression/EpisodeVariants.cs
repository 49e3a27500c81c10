using Brightloom.Engine.Maths;
using Brightloom.Vantra.Battle.Rules.Episodes;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>
/// An episode may have several tables: "ep_workshop", and "ep_workshop_hard" for its variant "hard". Each player plays one
/// of them, drawn once by the weights of <see cref="IVariantDistributionConfig"/> and kept as long as its table exists.
/// </summary>
public interface IEpisodeVariantProvider
{
    /// <summary>The name of the variant to play; empty for the base table.</summary>
    string GetVariantFor(string episodeId);
}

/// <inheritdoc cref="IEpisodeVariantProvider"/>
[Saveable(typeof(IEpisodeVariantProvider))]
public sealed class EpisodeVariantsProvider(IMultiConfig<IStageCompoundConfig> episodes, IVariantDistributionConfig distribution)
    : Saveable<EpisodeVariantsSaveData>, IEpisodeVariantProvider
{
    private const string BaseTable = "default";
    private readonly RandomSource random = new();
    private Dictionary<string, string> selected = [];

    public string GetVariantFor(string episodeId) =>
        selected.TryGetValue(episodeId, out string? kept) && episodes.GetByIdAndVariant(episodeId, kept) is not null ? kept : Draw(episodeId);

    protected override EpisodeVariantsSaveData Serialize() => new() { SelectedVariants = selected };

    protected override void Deserialize(EpisodeVariantsSaveData save, DateTime lastSaveTime) => selected = save.SelectedVariants;

    private string Draw(string episodeId)
    {
        string table = episodeId.ToTableName();
        List<string> all =
        [
            .. episodes.GetAllWithKeys().Keys
                .Where(key => key == table || key.StartsWith(table + "_", StringComparison.Ordinal))
                .Select(key => key == table ? BaseTable : key[(table.Length + 1)..]),
        ];
        string drawn = Pick(distribution.GetDistribution(episodeId, all)) ?? Default(all);
        Log.Info($"Choosing episode variant\nAll variants: {string.Join(", ", all)}\nSelected: {drawn}");
        selected[episodeId] = drawn == BaseTable ? "" : drawn;
        ScheduleSave();
        return selected[episodeId];
    }

    private string? Pick(IReadOnlyList<(string Name, float Probability)> variants)
    {
        float left = random.NextFloat();
        foreach ((string name, float probability) in variants)
        {
            if (probability > 0 && left <= probability)
            {
                return name;
            }

            left -= probability;
        }

        return null;
    }

    private static string Default(List<string> all)
    {
        Log.Error("Failed to choose variant. Returning default");
        return all.Count == 1 ? all[0] : BaseTable;
    }
}

public sealed class EpisodeVariantsSaveData : SaveComponent
{
    public override string Name => "EpisodeVariants";

    /// <summary>By episode; an empty name stands for its base table.</summary>
    public Dictionary<string, string> SelectedVariants { get; set => field = value ?? []; } = [];
}

/// <summary>How many of the players get each variant of an episode.</summary>
[Config("variant_distribution", typeof(VariantDistributionConfig))]
public interface IVariantDistributionConfig
{
    /// <summary>Probabilities that add up to 1, the highest first.</summary>
    IReadOnlyList<(string Name, float Probability)> GetDistribution(string episodeId, IReadOnlyList<string> allVariants);
}

public sealed class VariantDistributionConfig : ConfigFile, IVariantDistributionConfig
{
    /// <summary>Per cent by episode and variant; the base table is called "default". Variants that are left out share the rest.</summary>
    [JsonProperty(Required = Required.Always)]
    public Dictionary<string, Dictionary<string, float>> Variants { get; set; } = [];

    public IReadOnlyList<(string Name, float Probability)> GetDistribution(string episodeId, IReadOnlyList<string> allVariants)
    {
        if (!Variants.TryGetValue(episodeId, out Dictionary<string, float>? weights))
        {
            return [.. allVariants.Select(name => (name, 1f / allVariants.Count))];
        }

        List<string> unknown = [.. weights.Keys.Except(allVariants)];
        if (unknown.Count > 0)
        {
            Log.Error($"Unknown variants in variant_distribution: {string.Join(", ", unknown)}. "
                + "They will be skipped and probability will be recalculated");
        }

        List<(string Name, float Probability)> known =
            [.. weights.Where(weight => !unknown.Contains(weight.Key)).Select(weight => (weight.Key, weight.Value / 100))];
        float given = known.Sum(variant => variant.Probability);
        if (given > 1)
        {
            Log.Error("Sum of variants is greater than 100. Other variants will not be included. Recalculating probability");
        }

        List<string> others = [.. allVariants.Except(weights.Keys)];
        known.AddRange(others.Select(name => (name, Math.Max(0, 1 - given) / others.Count)));
        float sum = known.Sum(variant => variant.Probability);
        return [.. known.Select(variant => variant with { Probability = sum > 0 ? variant.Probability / sum : 0 }).OrderByDescending(variant => variant.Probability)];
    }
}
