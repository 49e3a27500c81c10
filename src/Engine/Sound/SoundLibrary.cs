using System.Text.Json;

namespace Brightloom.Engine.Sound;

/// <summary>
/// All sounds of the game: every score below a folder, played once into a <see cref="Recording"/> beside the start of the
/// game, effects before music.
/// </summary>
public sealed class SoundLibrary
{
    private const string InstrumentsName = "Instruments";
    private static readonly JsonSerializerOptions Json = new()
    {
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
    };

    private readonly Dictionary<string, LibrarySound> sounds = [];
    private readonly string folder;

    public SoundLibrary(string folder)
    {
        this.folder = folder;
        foreach (string file in Directory.Exists(folder) ? Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories) : [])
        {
            string name = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            if (name != InstrumentsName)
            {
                sounds.Add(name, new LibrarySound(name));
            }
        }
    }

    public IEnumerable<string> Names => sounds.Keys;

    /// <summary>Plays all scores on a thread of its own.</summary>
    public void PrepareInBackground() =>
        new Thread(PrepareAll) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Sounds" }.Start();

    /// <summary>Plays all scores now.</summary>
    public void PrepareAll()
    {
        Dictionary<string, Instrument>? instruments = null;
        foreach (LibrarySound sound in sounds.Values.OrderBy(sound => new FileInfo(PathOf(sound.Name)).Length))
        {
            try
            {
                instruments ??= Read<Dictionary<string, Instrument>>(InstrumentsName);
                sound.Recording = Synthesizer.Play(Read<Score>(sound.Name), instruments);
            }
            catch (Exception exception) when (exception is IOException or JsonException or FormatException)
            {
                sound.Failure = exception.Message;
            }
        }
    }

    internal LibrarySound? Find(string name) => sounds.GetValueOrDefault(name);

    private T Read<T>(string name) =>
        JsonSerializer.Deserialize<T>(File.ReadAllText(PathOf(name)), Json) ?? throw new FormatException("The file is empty.");

    private string PathOf(string name) => Path.Combine(folder, name + ".json");
}
