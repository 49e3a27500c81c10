using System.Text.Json;
using System.Text.Json.Serialization;
using Brightloom.Engine.Resources;

namespace Brightloom.Engine.Sound;

/// <summary>
/// All sounds of the game: every score below "resources/Sounds", played once into a <see cref="Recording"/> beside the
/// start of the game, effects before music.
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
    private readonly ResourceFiles resources;

    public SoundLibrary(ResourceFiles resources)
    {
        this.resources = resources;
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

    /// <summary>Plays all scores on a thread of its own.</summary>
    public void PrepareInBackground() =>
        new Thread(PrepareAll) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Sounds" }.Start();

    /// <summary>Plays all scores now.</summary>
    public void PrepareAll()
    {
        Dictionary<string, Instrument>? instruments = null;
        foreach (LibrarySound sound in sounds.Values.OrderBy(sound => sound.Name.StartsWith("Music/", StringComparison.Ordinal)))
        {
            try
            {
                instruments ??= Read<Dictionary<string, Instrument>>(InstrumentsName);
                sound.Recording = Synthesizer.Play(Read<Score>(sound.Name), instruments);
            }
            catch (Exception exception)
            {
                // Said when it is to be played: the log belongs to the game's thread, and nothing may end this one.
                sound.Failure = exception.Message;
            }
        }
    }

    internal LibrarySound? Find(string name) => sounds.GetValueOrDefault(name);

    private T Read<T>(string name) =>
        JsonSerializer.Deserialize<T>(resources.ReadText($"Sounds/{name}.json"), Json) ?? throw new FormatException("The file is empty.");
}
