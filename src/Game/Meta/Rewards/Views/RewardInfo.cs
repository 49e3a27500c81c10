namespace Brightloom.Vantra.Meta.Rewards.Views;

/// <summary>What a reward is, in words: the keys of its texts.</summary>
/// <param name="ExtraParams">What the placeholders of the description stand for.</param>
public sealed record RewardInfo(string LocalizationNameKey, string LocalizationDescriptionKey, params object[] ExtraParams);
