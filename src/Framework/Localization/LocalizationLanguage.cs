using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Keystave;
using Newtonsoft.Json;

namespace Brightloom.Framework.Localization;

/// <summary>The language in which this player plays.</summary>
public interface ILocalizationLanguage
{
    DeviceLanguage Default { get; }

    DeviceLanguage Current { get; }

    /// <summary>Remembers another choice. What is shown changes with the next load of the texts.</summary>
    void SwitchTo(DeviceLanguage language);
}

/// <summary>Remembers the choice on this device; it begins with the device's own language where the game speaks that.</summary>
public sealed class LocalizationLanguage(Platform platform, Preferences preferences, ISupportedLanguageProvider supported) : ILocalizationLanguage
{
    private readonly StoredPreference<DeviceLanguage> selectedLanguage =
        new(preferences, "lang", FirstChoice(platform.Language, supported.GetSupportedLanguages()));

    public DeviceLanguage Default => DeviceLanguage.English;

    public DeviceLanguage Current => selectedLanguage.Value;

    public void SwitchTo(DeviceLanguage language) => selectedLanguage.Value = language;

    private static DeviceLanguage FirstChoice(string tag, IReadOnlyList<DeviceLanguage> supported)
    {
        DeviceLanguage spoken = LanguageTag.Read(tag);
        if (spoken == DeviceLanguage.ChineseTraditional)
        {
            spoken = DeviceLanguage.ChineseSimplified;
        }

        return supported.Contains(spoken) ? spoken : DeviceLanguage.English;
    }
}

/// <summary>Knows the languages that a player can choose.</summary>
public interface ISupportedLanguageProvider
{
    IReadOnlyList<DeviceLanguage> GetSupportedLanguages();
}

/// <inheritdoc cref="ISupportedLanguageProvider"/>
public sealed class LocalizationSettings(ResourceFiles resources) : DataAsset(resources), ISupportedLanguageProvider
{
    [JsonProperty]
    private List<LocalizationItem> Items { get; } = [];

    public IReadOnlyList<DeviceLanguage> GetSupportedLanguages() =>
        [.. Items.Where(item => !item.Disabled).Select(item => item.Language)];
}

/// <summary>One language of the game.</summary>
/// <param name="Disabled">Its texts aren't ready for players yet.</param>
public sealed record LocalizationItem(DeviceLanguage Language, bool Disabled = false);
