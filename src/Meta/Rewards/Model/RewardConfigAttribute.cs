using Keystave.Json;

namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>On a <see cref="RewardConfig"/>: the id under which tables and saves name this kind of reward.</summary>
public sealed class RewardConfigAttribute(string id) : IdAttribute(id);
