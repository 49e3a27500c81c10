using Newtonsoft.Json;

namespace Brightloom.Vantra.Battle.Rules.Skills;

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
