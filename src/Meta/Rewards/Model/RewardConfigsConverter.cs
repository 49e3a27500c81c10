using Keystave.Json;

namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>Rewards in saves and configurations: {"type": "Currency", "currencyName": "gold", "amount": 100}.</summary>
public sealed class RewardConfigsConverter : AttributedObjectsConverter<RewardConfigAttribute, RewardConfig>;
