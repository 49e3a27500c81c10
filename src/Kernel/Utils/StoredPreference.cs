using Brightloom.Engine.Resources;

namespace Keystave.Utils;

/// <summary>A switch, a choice, a float or a text that this device remembers.</summary>
public sealed class StoredPreference<T>(Preferences preferences, string key, T defaultValue, Action<T>? onValueChanged = null)
    : StoredValue<T>(preferences, key, defaultValue, onValueChanged)
    where T : notnull;
