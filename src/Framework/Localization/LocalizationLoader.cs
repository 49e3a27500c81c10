using Brightloom.Engine.Resources;
using Keystave.Commands;
using Keystave;

namespace Brightloom.Framework.Localization;

/// <summary>Reads the texts of one language, by their keys.</summary>
public interface ILocalizationLoader
{
    IReadOnlyDictionary<string, string> LoadCurrent();

    IReadOnlyDictionary<string, string> LoadLocalization(DeviceLanguage language);
}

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

/// <summary>Takes the column of one language out of the table of all texts, or that of the default language when there is none.</summary>
internal sealed class LocalizationColumn(DeviceLanguage wanted, DeviceLanguage fallback) : ICsvParsingVisitor
{
    private readonly List<string> header = [];
    private readonly Dictionary<string, string> texts = [];
    private int column = -1;
    private bool isHeaderRead;
    private int index;
    private string key = "";

    public IReadOnlyDictionary<string, string> Texts => texts;

    public void OnCellParsed(string value)
    {
        if (!isHeaderRead)
        {
            header.Add(value);
        }
        else if (index == 0)
        {
            key = value;
        }
        else if (index == column)
        {
            // No line ends between a number and its sign.
            texts[key] = value.Replace(" %", "\u00A0%", StringComparison.Ordinal);
        }

        index++;
    }

    public void OnLineEnd()
    {
        index = 0;
        if (!isHeaderRead)
        {
            isHeaderRead = true;
            column = IndexOf(wanted);
            if (column < 0)
            {
                column = IndexOf(fallback);
            }
        }
    }

    public void OnFileEnd()
    {
    }

    // The first column names the keys, whatever it is called.
    private int IndexOf(DeviceLanguage language) => header.IndexOf(language.ToString(), 1);
}

/// <summary>Loads the texts of the player's language, before anything is shown, and again after another was chosen.</summary>
public sealed class LoadLocalizationCommand(ILocalizationLoader loader) : ExecutableCommand
{
    protected override void ExecuteInternal() => Localize.InitTexts(loader.LoadCurrent());
}
