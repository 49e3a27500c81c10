using System.Globalization;
using Brightloom.Engine.Resources;
using Keystave.Modules;

namespace Keystave;

/// <summary>
/// One value in the preferences of this device. It is read when this is created, which also stores the default, so a
/// later change of the default doesn't reach devices that have one. Every write is stored and told to the listener.
/// </summary>
public abstract class StoredValue<T>
    where T : notnull
{
    private static readonly Type[] SimpleTypes = [typeof(bool), typeof(float), typeof(string)];

    private readonly Preferences preferences;
    private readonly string fullKey;
    private readonly Action<T>? onValueChanged;
    private T value;

    /// <param name="moreTypes">What this class can store besides switches, enumerations, floats and texts.</param>
    protected StoredValue(Preferences preferences, string key, T defaultValue, Action<T>? onValueChanged, params Type[] moreTypes)
    {
        if (!typeof(T).IsEnum && !SimpleTypes.Contains(typeof(T)) && !moreTypes.Contains(typeof(T)))
        {
            throw new KeystaveException($"type {typeof(T)} is not supported yet in {GetType().Name}");
        }

        this.preferences = preferences;
        this.onValueChanged = onValueChanged;
        fullKey = "local:" + key;
        value = preferences.Has(fullKey) ? Restore(defaultValue) : defaultValue;
        Save();
        onValueChanged?.Invoke(value);
    }

    public T Value
    {
        get => value;
        set
        {
            this.value = value;
            Save();
            onValueChanged?.Invoke(value);
        }
    }

    private T Restore(T defaultValue)
    {
        string text = preferences.GetText(fullKey);
        object? restored = defaultValue switch
        {
            bool => text == "True",
            int number => preferences.GetInt(fullKey, number),
            Enum => Enum.TryParse(typeof(T), text, out object? member) ? member : null,
            float number => preferences.GetFloat(fullKey, number),
            TimeSpan => TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out TimeSpan duration) ? duration : null,
            _ => text,
        };
        if (restored is not null)
        {
            return (T)restored;
        }

        Log.Warning($"The preference {fullKey} is \"{text}\", which is no {typeof(T).Name}: {defaultValue} takes its place.");
        return defaultValue;
    }

    private void Save()
    {
        switch (value)
        {
            case int number:
                preferences.Set(fullKey, number);
                break;
            case float number:
                preferences.Set(fullKey, number);
                break;
            default:
                preferences.Set(fullKey, value.ToString()!);
                break;
        }
    }
}

/// <summary>A switch, a choice, a float or a text that this device remembers.</summary>
public sealed class StoredPreference<T>(Preferences preferences, string key, T defaultValue, Action<T>? onValueChanged = null)
    : StoredValue<T>(preferences, key, defaultValue, onValueChanged)
    where T : notnull;
