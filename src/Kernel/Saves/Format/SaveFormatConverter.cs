using Keystave.Modules;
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

/// <summary>
/// Brings a save document from one format version to the next. Mark the class with
/// <see cref="Modules.InstallAttribute"/>; there must be one for each supported version below the present one.
/// </summary>
public abstract class IncrementalSaveFormatConverter
{
    public abstract int OriginalVersion { get; }

    /// <summary>Changes the document in place.</summary>
    public abstract void Process(JObject document);
}

/// <summary>The versions that this build writes into its saves.</summary>
internal sealed class SaveVersions(IVersionProvider application, SaveSettingsSection settings)
{
    public Version Build { get; } = Version.Parse(application.FullVersion);

    public int Format => settings.SaveFormatVersion;

    /// <summary>A save from the future may hold what this build can't understand: it must be left alone.</summary>
    public bool IsNewer(SaveHeader header) => header.BuildVersion > Build || header.FormatVersion > Format;
}

/// <summary>A save's format version can't be brought up to this build's, or the build's own versions make no sense.</summary>
public sealed class SaveFormatException(string message) : KeystaveException(message);
