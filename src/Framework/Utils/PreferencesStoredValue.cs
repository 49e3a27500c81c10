using Brightloom.Engine.Resources;
using Keystave;

namespace Brightloom.Framework.Utils;

/// <summary>Like <see cref="StoredPreference{T}"/>, also for whole numbers and durations.</summary>
public sealed class PreferencesStoredValue<T>(Preferences preferences, string key, T defaultValue, Action<T>? onValueChanged = null)
    : StoredValue<T>(preferences, key, defaultValue, onValueChanged, typeof(int), typeof(TimeSpan))
    where T : notnull;
