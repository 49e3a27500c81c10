using System.Reflection;
using Newtonsoft.Json;

namespace Keystave.Configuration;

/// <summary>
/// Base of every configuration: derive, add the properties that the file sets, and give them the values that hold when
/// the file doesn't name them. What is here is for texts of the remote service and their A/B tests.
/// </summary>
public class ConfigFile
{
    [JsonProperty(ConfigFileField.AbTestName)]
    public string? AbTestName { get; set; }

    [JsonProperty(ConfigFileField.AbTestVariant)]
    public string? AbTestVariant { get; set; }

    [JsonProperty(ConfigFileField.Apply)]
    public ApplyMode Apply { get; set; }

    /// <summary>The version of the game at which a text kept by <see cref="ApplyMode.OnFirstSession"/> ends.</summary>
    [JsonProperty(ConfigFileField.CacheUntil)]
    public string? CacheUntil { get; set; }

    /// <summary>An analytics event to send when the text takes effect.</summary>
    [JsonProperty(ConfigFileField.ActivationEvent)]
    public string? ActivationEvent { get; set; }

    [JsonIgnore]
    public bool HasActivationEvent => ActivationEvent is not null;

    /// <summary>
    /// Takes everything over from another object of the same class. A text is always read into a fresh object first, so
    /// those who hold this one never see half a file, nor rows of the one before.
    /// </summary>
    internal void TakeOver(ConfigFile fresh)
    {
        for (Type? level = GetType(); level is not null; level = level.BaseType)
        {
            foreach (FieldInfo field in level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                field.SetValue(this, field.GetValue(fresh));
            }
        }
    }
}

/// <summary>What the metadata of a configuration text are called, in a header and in JSON.</summary>
public static class ConfigFileField
{
    public const string AbTestName = "ab_test_name";
    public const string AbTestVariant = "ab_test_variant";
    public const string Apply = "apply";
    public const string CacheUntil = "cache_until";
    public const string ActivationEvent = "activation_event";
}

/// <summary>When a text of the remote service takes effect, and whether it is kept for later runs.</summary>
public enum ApplyMode
{
    /// <summary>In every run that receives it.</summary>
    EveryTimeNoCache = 0,

    /// <summary>In every run; one that receives nothing uses the last text of this version.</summary>
    EveryTimeCache = 1,

    /// <summary>The first one that this version receives stays for the whole version.</summary>
    OncePerVersion = 2,

    /// <summary>The same, but it must come in the version's first run.</summary>
    OncePerVersionFirstRun = 3,

    /// <summary>Only in the very first run on this device; it stays for that version.</summary>
    OncePerVersionOnFirstSession = 4,

    /// <summary>The same, but it stays until the version <see cref="ConfigFile.CacheUntil"/>.</summary>
    OnFirstSession = 5,
}

/// <summary>
/// Several configurations in one file. Each property is a <see cref="ConfigFile"/> and is filled from the lines below
/// "section.NAME:", which are a table or JSON.
/// </summary>
public abstract class CompoundConfig : ConfigFile;
