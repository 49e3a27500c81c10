namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>
/// On the constructor of a <see cref="RewardConfig"/> that reads two cells of a table: (string subtype, int amount). What
/// the subtype means is the kind's business.
/// </summary>
[AttributeUsage(AttributeTargets.Constructor)]
public sealed class CsvConfigConstructorAttribute : Attribute;
