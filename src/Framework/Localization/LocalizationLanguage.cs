using Brightloom.Engine.Frame;
using Brightloom.Engine.Resources;
using Keystave;

namespace Brightloom.Framework.Localization;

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
