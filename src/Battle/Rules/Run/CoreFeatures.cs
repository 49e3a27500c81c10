/*
 * Holds one stored preference for each feature in CoreFeature.All, found by its id. All reads and
 * writes go through Find, which logs an unknown id as an error; it then reads as off, and
 * switching it does nothing.
 */
using Brightloom.Engine;
using Brightloom.Engine.Resources;
using Brightloom.Framework.Utils;

namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>Whether each <see cref="CoreFeature"/> is on; this device remembers it.</summary>
public sealed class CoreFeatures(Preferences preferences)
{
    /// <summary>
    /// The id is part of the preference key, so changing one drops the remembered setting back to
    /// its default. Ids must differ, or ToDictionary throws.
    /// </summary>
    private readonly Dictionary<string, PreferencesStoredValue<bool>> values = CoreFeature.All.ToDictionary(
        feature => feature.Id,
        feature => new PreferencesStoredValue<bool>(preferences, "core.feature." + feature.Id, feature.DefaultValue));

    public bool IsActive(CoreFeature feature) => IsActive(feature.Id);

    public bool IsActive(string id) => Find(id)?.Value ?? false;

    public void Switch(CoreFeature feature, bool value) => Switch(feature.Id, value);

    public void Switch(string id, bool value)
    {
        if (Find(id) is { } stored)
        {
            stored.Value = value;
        }
    }

    private PreferencesStoredValue<bool>? Find(string id)
    {
        if (!values.TryGetValue(id, out PreferencesStoredValue<bool>? value))
        {
            Log.Error($"could not find feature '{id}'");
        }

        return value;
    }
}
