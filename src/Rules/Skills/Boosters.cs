using Keystave.Configuration;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>
/// Gives what a booster promises. To hear of it, be an <see cref="ISkillActivationListener"/> and look for
/// <see cref="SkillType.IsBooster"/>.
/// </summary>
public sealed class BoosterGiver(World world, PlayerGold gold, HealBoosterValue heal)
{
    /// <summary>Gold, or health in per cent.</summary>
    public int AmountIn(SkillType booster) => booster.Gold ?? heal.Value;

    public void Give(SkillType booster)
    {
        if (booster.Gold is { } amount)
        {
            gold.Add(amount);
        }
        else
        {
            world.Systems.Get<HealPlayerSystem>().Request(heal.Value);
        }
    }
}

/// <summary>How much a cup of tea heals; the hero's growth outside of runs makes it more.</summary>
public sealed class HealBoosterValue
{
    public const int Usual = 30;

    /// <summary>Percent of the hero's full health.</summary>
    public int Value => Usual + Addition;

    public int Addition { get; set; }
}

/// <summary>How configuration files name a booster.</summary>
/// <param name="Type">The id of its kind.</param>
/// <param name="Id">Under this, a file that hands out supplies says how much gold is in them.</param>
public sealed record BoosterConfig([property: JsonProperty("type")] string? Type, [property: JsonProperty("id")] string? Id)
{
    /// <summary>Null if the type names no booster.</summary>
    /// <param name="gold">What is in it, for supplies; the others know.</param>
    public SkillType? Create(int gold = 0) => SkillTypes.Supplies.Contains(Type) ? SkillTypes.NewSupply(Type!, gold)
        : SkillTypes.All.FirstOrDefault(type => type.IsBooster && type.Id == Type);
}

[Config("boosters", typeof(BoostersSkillSelectorConfig))]
public interface IBoostersSkillSelectorConfig
{
    /// <summary>What a new level brings when no skill is left to learn.</summary>
    IReadOnlyList<SkillType> Boosters { get; }
}

public sealed class BoostersSkillSelectorConfig : ConfigFile, IBoostersSkillSelectorConfig
{
    public List<BoosterConfig> BoostersConfigs { get; set; } = [];

    IReadOnlyList<SkillType> IBoostersSkillSelectorConfig.Boosters =>
        [.. BoostersConfigs.Select(config => config.Create()).OfType<SkillType>()];
}
