using Brightloom.Framework.Sound;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Battle.Show.Sounds;

/// <summary>
/// Makes the battle heard, by the ids of <see cref="SoundTable"/>. Any rule may ask for a sound as often as it likes: each
/// begins at most every few frames, and less and less often while it never rests, so that a crowd is a rhythm and no noise.
/// </summary>
public sealed class BattleSounds(World world, SoundTable table, ISoundPlayback playback)
{
    /// <summary>Seconds between two beginnings of a sound: when it is fresh, and when it has been heard without a rest.</summary>
    private const double ShortestPause = 0.07, LongestPause = 0.26;

    /// <summary>How much longer each pause is than the one before.</summary>
    private const double Tiring = 1.08;

    /// <summary>Seconds of silence after which it is fresh again.</summary>
    private const double Rest = 0.25;

    private readonly Dictionary<(string Id, int HalfTones), Sound> sounds = [];

    /// <param name="halfTones">By how many it is higher than it was written.</param>
    public void Play(string id, Vector2 place, int halfTones = 0)
    {
        Sound sound = Find(id, halfTones);
        if (world.Now >= sound.Next)
        {
            sound.Pause = world.Now > sound.Next + Rest ? ShortestPause : Math.Min(sound.Pause * Tiring, LongestPause);
            sound.Next = world.Now + sound.Pause;
            sound.Place.Value = new Vector3(place, 0);
            playback.Play(sound.Config);
        }
    }

    /// <summary>Ends all of this id that sound at the moment.</summary>
    public void Stop(string id) => playback.Stop(Find(id).Config);

    private Sound Find(string id, int halfTones = 0)
    {
        if (!sounds.TryGetValue((id, halfTones), out Sound? sound))
        {
            if (!table.Sounds.TryGetValue(id, out SoundSettings? settings))
            {
                Log.Warning($"The battle has no sound \"{id}\": add it to SoundTable.json.");
            }

            settings ??= new SoundSettings();
            sound = new Sound((settings with { Pitch = settings.Pitch * MathF.Pow(2, halfTones / 12f) }).ToConfig());
            sounds.Add((id, halfTones), sound);
        }

        return sound;
    }

    private sealed class Sound
    {
        public Sound(SoundConfig config)
        {
            Config = config;
            Place = new PositionSoundParameter("#position", default, config.Path);
            config.SpecialParameters.Add(Place);
        }

        public SoundConfig Config { get; }

        public PositionSoundParameter Place { get; }

        public double Next { get; set; }

        public double Pause { get; set; } = ShortestPause;
    }
}
