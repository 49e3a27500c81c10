namespace Keystave.Configuration.Formats;

/// <summary>One of the forms in which a configuration can be written.</summary>
internal interface IConfigFormat
{
    bool CanRead(string text);

    void ReadMetadata(ConfigFile metadata, string text);

    /// <summary>Sets what the text names, the metadata included.</summary>
    void Fill(ConfigFile config, string text);
}
