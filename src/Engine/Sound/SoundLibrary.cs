using System.Text.Json;
using System.Text.Json.Serialization;
using Brightloom.Engine.Resources;

namespace Brightloom.Engine.Sound;

/// <summary>
/// All sounds of the game: every score below "resources/Sounds", played into a <see cref="Recording"/> on another thread
/// when its group is needed for the first time.
/// </summary>
public sealed class SoundLibrary
{
    private const string InstrumentsName = "Instruments";
    private static readonly JsonSerializerOptions Json = new()
    {
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    private readonly Dictionary<string, LibrarySound> sounds = [];
    private readonly Lazy<string> instrumentsText;

    // Apart: a start that finds everything in the cache has nothing to parse.
    private readonly Lazy<Dictionary<string, Instrument>> instruments;
    private readonly ResourceFiles resources;
    private readonly RecordingCache? recordings;

    /// <param name="cache">Where recordings are kept for the next start; null keeps none.</param>
    public SoundLibrary(ResourceFiles resources, CacheFolder? cache = null)
    {
        this.resources = resources;
        recordings = cache is null ? null : new RecordingCache(cache);
        instrumentsText = new(() => ReadText(InstrumentsName));
        instruments = new(() => Parse<Dictionary<string, Instrument>>(instrumentsText.Value));
        foreach (string file in resources.In("Sounds").Where(file => file.EndsWith(".json", StringComparison.Ordinal)))
        {
            string name = file["Sounds/".Length..^".json".Length];
            if (name != InstrumentsName)
            {
                sounds.Add(name, new LibrarySound(name));
            }
        }
    }

    public IEnumerable<string> Names => sounds.Keys;

    /// <summary>What is made ready together: all effects of a folder, but each piece of music for itself, as it is large.</summary>
    public static string GroupOf(string name) => IsMusic(name) || !name.Contains('/') ? name : name[..name.IndexOf('/')];

    public static bool IsMusic(string name) => name.StartsWith("Music/", StringComparison.Ordinal);

    /// <summary>Makes the sounds of a group ready in the background, unless they are already. "Ui" or "Music/lobby".</summary>
    public void Load(string group)
    {
        LibrarySound[] missing = [.. In(group).Where(sound => !sound.IsAsked)];
        if (missing.Length > 0)
        {
            Array.ForEach(missing, sound => sound.IsAsked = true);
            new Thread(() => Array.ForEach(missing, Make)) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = $"Sounds {group}" }.Start();
        }
    }

    /// <summary>Gives their memory back. They are made ready again when they are needed.</summary>
    public void Unload(string group)
    {
        foreach (LibrarySound sound in In(group).Where(sound => sound.Recording is not null))
        {
            sound.Recording = null;
            sound.IsAsked = false;
        }
    }

    /// <summary>Makes all sounds ready now, for tools and tests.</summary>
    public void LoadAll()
    {
        foreach (LibrarySound sound in sounds.Values)
        {
            sound.IsAsked = true;
            Make(sound);
        }
    }

    internal LibrarySound? Find(string name) => sounds.GetValueOrDefault(name);

    private IEnumerable<LibrarySound> In(string group) => sounds.Values.Where(sound => GroupOf(sound.Name) == group);

    private void Make(LibrarySound sound)
    {
        try
        {
            string text = ReadText(sound.Name);
            string source = text + instrumentsText.Value;
            if (recordings?.Read(sound.Name, source) is { } known)
            {
                sound.Recording = known;
                return;
            }

            sound.Recording = Synthesizer.Play(Parse<Score>(text), instruments.Value);
            recordings?.Write(sound.Name, source, sound.Recording);
        }
        catch (Exception exception)
        {
            // Said when it is to be played: the log belongs to the game's thread, and nothing may end this one.
            sound.Failure = exception.Message;
        }
    }

    private string ReadText(string name) => resources.ReadText($"Sounds/{name}.json");

    private static T Parse<T>(string text) => JsonSerializer.Deserialize<T>(text, Json) ?? throw new FormatException("The file is empty.");
}
