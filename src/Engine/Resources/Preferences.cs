using System.Text.Json;
using Brightloom.Engine.Tasks;

namespace Brightloom.Engine.Resources;

/// <summary>
/// Small settings of this device by key, apart from the saves: numbers and texts in one file. A change is on the disk
/// within a second, and at the latest when this is disposed.
/// </summary>
public sealed class Preferences : IDisposable
{
    private static readonly JsonWriterOptions Readable = new() { Indented = true };
    private readonly Dictionary<string, object> entries = [];
    private readonly string path;
    private readonly Waits waits;
    private bool isChanged;
    private bool isSaving;
    private string? lastError;

    public Preferences(UserFolder folder, Waits waits)
    {
        path = folder.PathOf("preferences.json");
        this.waits = waits;
        if (File.Exists(path))
        {
            Load();
        }
    }

    public bool Has(string key) => entries.ContainsKey(key);

    public int GetInt(string key, int fallback = 0) =>
        entries.GetValueOrDefault(key) is double number && number == (int)number ? (int)number : fallback;

    public float GetFloat(string key, float fallback = 0) =>
        entries.GetValueOrDefault(key) is double number ? (float)number : fallback;

    public string GetText(string key, string fallback = "") => entries.GetValueOrDefault(key) as string ?? fallback;

    public void Set(string key, int value) => Put(key, (double)value);

    public void Set(string key, float value) => Put(key, float.IsFinite(value)
        ? (double)value
        : throw new ArgumentOutOfRangeException(nameof(value), value, $"The preference \"{key}\" must be a finite number."));

    public void Set(string key, string value) => Put(key, value);

    public void DeleteAll()
    {
        entries.Clear();
        Change();
    }

    /// <summary>Writes what has changed now. False if that fails; the log says why, and it is tried again later.</summary>
    public bool Flush()
    {
        if (!isChanged)
        {
            return true;
        }

        try
        {
            SafeFile.Write(path, ToJson());
            isChanged = false;
            lastError = null;
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            if (lastError != exception.Message)
            {
                lastError = exception.Message;
                Log.Exception(exception, "Saving the preferences");
            }

            return false;
        }
    }

    public void Dispose() => Flush();

    private void Put(string key, object value)
    {
        if (!value.Equals(entries.GetValueOrDefault(key)))
        {
            entries[key] = value;
            Change();
        }
    }

    private void Change()
    {
        isChanged = true;
        if (!isSaving)
        {
            isSaving = true;
            SaveSoon().Forget();
        }
    }

    // Not at once: a slider that is dragged changes its value in every step.
    private async Task SaveSoon()
    {
        do
        {
            await waits.UnscaledSeconds(1);
        }
        while (!Flush());
        isSaving = false;
    }

    private void Load()
    {
        try
        {
            using JsonDocument file = JsonDocument.Parse(File.ReadAllText(path));
            foreach (JsonProperty entry in file.RootElement.EnumerateObject())
            {
                entries[entry.Name] = entry.Value.ValueKind == JsonValueKind.Number ? entry.Value.GetDouble() : entry.Value.ToString();
            }
        }
        catch (Exception exception)
        {
            entries.Clear();
            Log.Exception(exception, "The preferences are damaged and start anew");

            // Where nobody can write, the game starts all the same.
            Safely.Run(() => Log.Info($"The old preferences are kept as {SafeFile.SetAside(path)}"), "Keeping the damaged preferences");
        }
    }

    private byte[] ToJson()
    {
        using var stream = new MemoryStream();
        using (var json = new Utf8JsonWriter(stream, Readable))
        {
            json.WriteStartObject();
            foreach ((string key, object value) in entries.OrderBy(entry => entry.Key, StringComparer.Ordinal))
            {
                switch (value)
                {
                    case double number when number == (int)number:
                        json.WriteNumber(key, (int)number);
                        break;
                    case double number:
                        json.WriteNumber(key, (float)number);
                        break;
                    default:
                        json.WriteString(key, (string)value);
                        break;
                }
            }

            json.WriteEndObject();
        }

        return stream.ToArray();
    }
}
