/*
 * Names the languages and turns a system's language tag into one of them. Read cuts the tag into
 * parts and looks up the first in a table, ignoring case; only "zh" goes on to ReadChinese, which
 * needs the later parts to choose between the kinds of Chinese. The enum's names also serve as
 * text: LocalizationColumn looks for them in the header of the texts, and LanguageSelectionPanel
 * builds its keys from them, so renaming one breaks those matches.
 */
namespace Brightloom.Framework.Localization;

/// <summary>Every language a device may speak. The names stand in the header of the texts and in the preferences.</summary>
public enum DeviceLanguage
{
    Afrikaans,
    Arabic,
    Basque,
    Belarusian,
    Bulgarian,
    Catalan,
    Chinese,
    Czech,
    Danish,
    Dutch,
    English,
    Estonian,
    Faroese,
    Finnish,
    French,
    German,
    Greek,
    Hebrew,
    Hungarian,
    Icelandic,
    Indonesian,
    Italian,
    Japanese,
    Korean,
    Latvian,
    Lithuanian,
    Norwegian,
    Polish,
    Portuguese,
    Romanian,
    Russian,
    SerboCroatian,
    Slovak,
    Slovenian,
    Spanish,
    Swedish,
    Thai,
    Turkish,
    Ukrainian,
    Vietnamese,
    ChineseSimplified,
    ChineseTraditional,
    Hindi,
    /// <summary>
    /// Read's answer for a code that the table lacks; LocalizationLanguage then starts in English,
    /// unless this value is itself among the supported ones.
    /// </summary>
    Unknown,
}

/// <summary>Reads what a system calls its language: "de-AT", "zh_TW", "pt".</summary>
internal static class LanguageTag
{
    /// <summary>
    /// Several codes may share a language: "bs", "hr" and "sr" give SerboCroatian, "nb", "nn" and
    /// "no" Norwegian. "zh" isn't here because Read handles it before the lookup.
    /// </summary>
    private static readonly Dictionary<string, DeviceLanguage> Languages = new(StringComparer.OrdinalIgnoreCase)
    {
        ["af"] = DeviceLanguage.Afrikaans,
        ["ar"] = DeviceLanguage.Arabic,
        ["be"] = DeviceLanguage.Belarusian,
        ["bg"] = DeviceLanguage.Bulgarian,
        ["bs"] = DeviceLanguage.SerboCroatian,
        ["ca"] = DeviceLanguage.Catalan,
        ["cs"] = DeviceLanguage.Czech,
        ["da"] = DeviceLanguage.Danish,
        ["de"] = DeviceLanguage.German,
        ["el"] = DeviceLanguage.Greek,
        ["en"] = DeviceLanguage.English,
        ["es"] = DeviceLanguage.Spanish,
        ["et"] = DeviceLanguage.Estonian,
        ["eu"] = DeviceLanguage.Basque,
        ["fi"] = DeviceLanguage.Finnish,
        ["fo"] = DeviceLanguage.Faroese,
        ["fr"] = DeviceLanguage.French,
        ["he"] = DeviceLanguage.Hebrew,
        ["hi"] = DeviceLanguage.Hindi,
        ["hr"] = DeviceLanguage.SerboCroatian,
        ["hu"] = DeviceLanguage.Hungarian,
        ["id"] = DeviceLanguage.Indonesian,
        ["is"] = DeviceLanguage.Icelandic,
        ["it"] = DeviceLanguage.Italian,
        ["ja"] = DeviceLanguage.Japanese,
        ["ko"] = DeviceLanguage.Korean,
        ["lt"] = DeviceLanguage.Lithuanian,
        ["lv"] = DeviceLanguage.Latvian,
        ["nb"] = DeviceLanguage.Norwegian,
        ["nl"] = DeviceLanguage.Dutch,
        ["nn"] = DeviceLanguage.Norwegian,
        ["no"] = DeviceLanguage.Norwegian,
        ["pl"] = DeviceLanguage.Polish,
        ["pt"] = DeviceLanguage.Portuguese,
        ["ro"] = DeviceLanguage.Romanian,
        ["ru"] = DeviceLanguage.Russian,
        ["sk"] = DeviceLanguage.Slovak,
        ["sl"] = DeviceLanguage.Slovenian,
        ["sr"] = DeviceLanguage.SerboCroatian,
        ["sv"] = DeviceLanguage.Swedish,
        ["th"] = DeviceLanguage.Thai,
        ["tr"] = DeviceLanguage.Turkish,
        ["uk"] = DeviceLanguage.Ukrainian,
        ["vi"] = DeviceLanguage.Vietnamese,
    };

    public static DeviceLanguage Read(string tag)
    {
        // "de_AT.UTF-8" becomes "de", "AT", "UTF" and "8", and only "de" counts, so it is German.
        // An empty tag becomes one empty part, which gives Unknown.
        string[] parts = tag.Split('-', '_', '.');
        return parts[0].Equals("zh", StringComparison.OrdinalIgnoreCase)
            ? ReadChinese(parts)
            : Languages.GetValueOrDefault(parts[0], DeviceLanguage.Unknown);
    }

    /// <summary>
    /// "zh" alone is Chinese; "zh_TW" contains "TW" and is ChineseTraditional; "zh-CN" has none of
    /// the four marks and is ChineseSimplified.
    /// </summary>
    private static DeviceLanguage ReadChinese(string[] parts) => parts.Length == 1 ? DeviceLanguage.Chinese
        : parts.Intersect(["Hant", "TW", "HK", "MO"], StringComparer.OrdinalIgnoreCase).Any() ? DeviceLanguage.ChineseTraditional
        : DeviceLanguage.ChineseSimplified;
}
