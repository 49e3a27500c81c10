namespace Keystave.Configuration.Formats;

/// <summary>Reads configuration texts. Their form is seen in the text alone: JSON begins with a brace, the rest are tables.</summary>
internal sealed class ConfigReader
{
    private readonly IConfigFormat[] formats;

    public ConfigReader(IConfigsConfigurator configurator)
    {
        var json = new JsonFormat(configurator);
        var csv = new CsvFormat();
        formats = [json, new CompoundFormat(json, csv), csv];
    }

    public ConfigFile ReadMetadata(string text)
    {
        var metadata = new ConfigFile();
        FormatOf(text).ReadMetadata(metadata, text);
        return metadata;
    }

    /// <exception cref="ConfigTextException">Says where the text is wrong; the object is then half filled.</exception>
    public void Fill(ConfigFile config, string text) => FormatOf(text).Fill(config, text);

    private IConfigFormat FormatOf(string text) => Array.Find(formats, format => format.CanRead(text))!;
}

/// <summary>One of the forms in which a configuration can be written.</summary>
internal interface IConfigFormat
{
    bool CanRead(string text);

    void ReadMetadata(ConfigFile metadata, string text);

    /// <summary>Sets what the text names, the metadata included.</summary>
    void Fill(ConfigFile config, string text);
}

/// <summary>A configuration text can't be read, and this is the place.</summary>
/// <param name="line">Counted from 1 in the whole text.</param>
/// <param name="place">The column or member, if the error has one.</param>
public sealed class ConfigTextException(int line, string? place, string problem, Exception? cause = null)
    : FormatException($"line {line}{(place is null ? "" : $", {place}")}: {problem}", cause);
