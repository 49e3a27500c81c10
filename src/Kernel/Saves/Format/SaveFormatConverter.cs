using Newtonsoft.Json.Linq;

namespace Keystave.Saves.Format;

/// <summary>Brings documents of older format versions up to the present one, step by step.</summary>
internal sealed class SaveFormatConverter
{
    private readonly int current;
    private readonly int minimum;
    private readonly Dictionary<int, IncrementalSaveFormatConverter> converters = [];

    public SaveFormatConverter(SaveSettingsSection settings, IEnumerable<IncrementalSaveFormatConverter> converters)
    {
        current = settings.SaveFormatVersion;
        minimum = settings.MinimumSupportedSaveFormatVersion;
        if (current < minimum)
        {
            throw new SaveFormatException($"Current save format version ({current}) could not be less than minimal version ({minimum})");
        }

        foreach (IncrementalSaveFormatConverter converter in converters)
        {
            if (!this.converters.TryAdd(converter.OriginalVersion, converter))
            {
                throw new SaveFormatException($"More than one save converter for upgrading version {converter.OriginalVersion} found");
            }
        }

        for (int version = minimum; version < current; version++)
        {
            if (!this.converters.ContainsKey(version))
            {
                throw new SaveFormatException(
                    $"Can not find path for upgrading version {minimum} to {current}, only to {version} found");
            }
        }
    }

    /// <summary>Changes the document in place; one from a newer version is left as it is.</summary>
    public void ConvertToLatest(JObject document)
    {
        int version = (int?)document["Header"]?["FormatVersion"] ?? throw new SaveFormatException("Save is missing valid header");
        if (version < minimum)
        {
            throw new SaveFormatException($"The save has format version {version}, but this build reads none before {minimum}.");
        }

        for (; version < current; version++)
        {
            converters[version].Process(document);
        }
    }
}
