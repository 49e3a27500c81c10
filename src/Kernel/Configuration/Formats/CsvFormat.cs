using Keystave.Csv;
using Keystave.Modules;

namespace Keystave.Configuration.Formats;

/// <summary>A table with a header row. Every text that is nothing else is one.</summary>
internal sealed class CsvFormat : IConfigFormat
{
    public bool CanRead(string text) => true;

    public void ReadMetadata(ConfigFile metadata, string text) => MetadataHeader.Read(metadata, text);

    public void Fill(ConfigFile config, string text)
    {
        if (config is not ICsvConfigFile table)
        {
            throw new KeystaveException(
                $"Config {config.GetType().Name} must inherit ICsvConfigFile in order to be filled with values from .csv file");
        }

        MetadataHeader.Read(config, text);
        var rows = new CsvRows(table);
        var reader = new CsvReader(rows);
        try
        {
            reader.Read(text);
        }
        catch (Exception error)
        {
            throw new ConfigTextException(reader.Line, rows.Column is { } column ? $"column \"{column}\"" : null, error.Message, error);
        }
    }
}
