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
