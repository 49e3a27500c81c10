using Brightloom.Engine.Resources;
using Keystave;

namespace Brightloom.Framework.Localization;

/// <inheritdoc cref="ILocalizationLoader"/>
public sealed class LocalizationLoader(ResourceFiles resources, ILocalizationLanguage language) : ILocalizationLoader
{
    public const string Table = "Lexicard/Lexicard.csv";

    public IReadOnlyDictionary<string, string> LoadCurrent() => LoadLocalization(language.Current);

    public IReadOnlyDictionary<string, string> LoadLocalization(DeviceLanguage wanted)
    {
        var column = new LocalizationColumn(wanted, language.Default);
        new CsvReader(column).Read(resources.ReadText(Table));
        return column.Texts;
    }
}
