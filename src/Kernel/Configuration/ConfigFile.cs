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
