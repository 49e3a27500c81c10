namespace Brightloom.Framework.Localization;

/// <summary>Knows the languages that a player can choose.</summary>
public interface ISupportedLanguageProvider
{
    IReadOnlyList<DeviceLanguage> GetSupportedLanguages();
}
