using Keystave;

namespace Brightloom.Framework.Localization;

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
            texts[key] = value;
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
