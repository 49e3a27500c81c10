namespace Brightloom.Vantra.Meta.Rewards.Model;

/// <summary>What the player can read about a reward.</summary>
/// <param name="ExtraParams">Fill the placeholders of the description.</param>
public sealed record RewardInfo(string LocalizationNameKey, string LocalizationDescriptionKey, params object[] ExtraParams);
