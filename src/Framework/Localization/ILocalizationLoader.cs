namespace Brightloom.Framework.Localization;

/// <summary>Reads the texts of one language, by their keys.</summary>
public interface ILocalizationLoader
{
    IReadOnlyDictionary<string, string> LoadCurrent();

    IReadOnlyDictionary<string, string> LoadLocalization(DeviceLanguage language);
}
