/*
 * Keeps one stored value for each listed switch; reading and switching both look it up by id, and
 * an id outside the list is logged as an error, reads as off and is left unswitched.
 */
using Brightloom.Engine.Resources;
using Brightloom.Framework.Utils;

namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>A switch in the rules of the battle, for testing and tuning.</summary>
public sealed record CoreFeature(string Id, bool DefaultValue)
{
    public static readonly CoreFeature AffectDamage = new("cf.affect_damage", true);
    public static readonly CoreFeature ReceiveDamage = new("cf.receive_damage", true);
    public static readonly CoreFeature CollectExp = new("cf.collect_xp", true);
    public static readonly CoreFeature ShowDebugExp = new("cf.show_xp", false);

    /// <summary>
    /// Must stand below the switches: static initializers run from top to bottom, and a switch
    /// declared after it would be null in here.
    /// </summary>
    public static IReadOnlyList<CoreFeature> All { get; } = [AffectDamage, ReceiveDamage, CollectExp, ShowDebugExp];
}

/// <summary>Whether each <see cref="CoreFeature"/> is on; this device remembers it.</summary>
public sealed class CoreFeatures(Preferences preferences)
{
    /// <summary>
    /// The id becomes part of the key, as in "core.feature.cf.show_xp", so renaming an id leaves
    /// the stored choice behind; two equal ids would throw here.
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
