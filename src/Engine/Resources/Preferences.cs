using System.Text.Json;
using Brightloom.Engine.Tasks;

namespace Brightloom.Engine.Resources;

/// <summary>
/// Small settings of this device by key, apart from the saves: numbers and texts in one file. A change is on the disk
/// within a second, and at the latest when this is disposed.
/// </summary>
public sealed class Preferences : IDisposable
{
    private const string FileName = "preferences.json";
    private static readonly JsonWriterOptions Readable = new() { Indented = true };
    private readonly Dictionary<string, object> entries = [];
    private readonly UserFolder folder;
    private readonly string path;
    private readonly Waits waits;
    private readonly OnceLog log = new();
    private bool isUnread;
    private bool isChanged;
    private bool isSaving;

    public Preferences(UserFolder folder, Waits waits)
    {
        path = folder.PathOf(FileName);
        this.folder = folder;
        this.waits = waits;
        isUnread = File.Exists(path);
        TryLoad();
    }

    /// <summary>
    /// Over when the file has been read, or when another program has held it for longer than a player would wait. Before that,
    /// the answers may be defaults.
    /// </summary>
    public async Task WhenRead()
    {
        const double patience = 3;
        const double pause = 0.1;
        for (double waited = 0; !TryLoad() && waited < patience; waited += pause)
        {
            await waits.UnscaledSeconds(pause);
        }
    }

    public bool Has(string key) => Find(key) is not null;

    public int GetInt(string key, int fallback = 0) =>
        Find(key) is double number && number == (int)number ? (int)number : fallback;

    public float GetFloat(string key, float fallback = 0) =>
        Find(key) is double number ? (float)number : fallback;

    public string GetText(string key, string fallback = "") => Find(key) as string ?? fallback;

    public void Set(string key, int value) => Put(key, (double)value);

    public void Set(string key, float value) => Put(key, float.IsFinite(value)
        ? (double)value
        : throw new ArgumentOutOfRangeException(nameof(value), value, $"The preference \"{key}\" must be a finite number."));

    public void Set(string key, string value) => Put(key, value);

    public void DeleteAll()
    {
        entries.Clear();
        isUnread = false;
        Change();
    }

    /// <summary>Writes what has changed now. False if that fails; the log says why, and it is tried again later.</summary>
    public bool Flush()
    {
        if (!isChanged)
        {
            return true;
        }

        if (!TryLoad())
        {
            return false;
        }

        try
        {
            folder.Write(FileName, ToJson());
            isChanged = false;
            log.Clear();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return Fail(exception, "Saving the preferences");
        }
    }

    public void Dispose() => Flush();

    private object? Find(string key)
    {
        TryLoad();
        return entries.GetValueOrDefault(key);
    }

    private void Put(string key, object value)
    {
        if (!value.Equals(Find(key)))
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

    /// <summary>
    /// False while another program holds the file, which may be perfectly good: it isn't replaced before it has been read.
    /// What it has then counts, for until then the game has mostly stored its defaults.
    /// </summary>
    private bool TryLoad()
    {
        if (!isUnread)
        {
            return true;
        }

        try
        {
            string text = File.ReadAllText(path);
            isUnread = false;
            Parse(text);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return Fail(exception, "Reading the preferences");
        }
    }

    private void Parse(string text)
    {
        try
        {
            using JsonDocument file = JsonDocument.Parse(text);
            foreach (JsonProperty entry in file.RootElement.EnumerateObject())
            {
                entries[entry.Name] = entry.Value.ValueKind == JsonValueKind.Number ? entry.Value.GetDouble() : entry.Value.ToString();
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "The preferences are damaged and start anew");

            // Where nobody can write, the game starts all the same.
            Safely.Run(() => Log.Info($"The old preferences are kept as {UserFolder.SetAside(path)}"), "Keeping the damaged preferences");
        }
    }

    /// <summary>It is tried again and again: the log tells each reason once.</summary>
    private bool Fail(Exception exception, string attempt)
    {
        log.Exception(exception, attempt);
        return false;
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
