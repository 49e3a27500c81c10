namespace Keystave.Configuration.Formats;

/// <summary>The optional lines "metadata:", NAME=VALUE ..., "values:" above a table or a compound text.</summary>
internal static class MetadataHeader
{
    public const string Begin = "metadata:";
    public const string End = "values:";

    public static void Read(ConfigFile metadata, string text)
    {
        using var lines = new StringReader(text);
        if (lines.ReadLine() != Begin)
        {
            return;
        }

        for (int number = 2; ; number++)
        {
            string? line = lines.ReadLine();
            if (line == End)
            {
                return;
            }

            if (line?.Split('=') is not [var name, var value, ..])
            {
                throw new ConfigTextException(number, null, line is null
                    ? $"The metadata must end with the line \"{End}\"."
                    : $"\"{line}\" must have the form NAME=VALUE.");
            }

            Set(metadata, name, value, number);
        }
    }

    /// <summary>Reads on to the first line after the header, null when there is none, and gives its number.</summary>
    public static (string? Line, int Number) Skip(TextReader lines)
    {
        string? line = lines.ReadLine();
        int number = 1;
        if (line == Begin)
        {
            while (line is not null && line != End)
            {
                line = lines.ReadLine();
                number++;
            }

            return (lines.ReadLine(), number + 1);
        }

        return (line, number);
    }

    private static void Set(ConfigFile metadata, string name, string value, int line)
    {
        switch (name)
        {
            case ConfigFileField.AbTestName:
                metadata.AbTestName = value;
                break;
            case ConfigFileField.AbTestVariant:
                metadata.AbTestVariant = value;
                break;
            case ConfigFileField.CacheUntil:
                metadata.CacheUntil = value;
                break;
            case ConfigFileField.ActivationEvent:
                metadata.ActivationEvent = value;
                break;
            case ConfigFileField.Apply:
                metadata.Apply = Enum.TryParse(value, out ApplyMode mode) ? mode : throw new ConfigTextException(
                    line, name, $"\"{value}\" is none of {string.Join(", ", Enum.GetNames<ApplyMode>())}.");
                break;
        }
    }
}
