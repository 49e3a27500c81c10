namespace Brightloom.Framework.Localization;

/// <summary>One language of the game.</summary>
/// <param name="Disabled">Its texts aren't ready for players yet.</param>
public sealed record LocalizationItem(DeviceLanguage Language, bool Disabled = false);
