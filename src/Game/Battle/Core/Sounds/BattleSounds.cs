using System.Numerics;
using Brightloom.Engine.Entities;
using Brightloom.Framework.Sound;
using Brightloom.Framework.Sound.Parameters;

namespace Brightloom.Vantra.Battle.Core.Sounds;

/// <summary>
/// Makes the battle heard. Any rule may ask for a sound as often as it likes: each begins at most every few frames and a
/// little higher or lower each time, so that a crowd is a rhythm and no noise.
/// </summary>
public sealed class BattleSounds(World world, ISoundPlayback playback)
{
    private const string Group = "Battle";
    private const double Pause = 0.07;

    private readonly Dictionary<string, Sound> sounds = [];

    /// <param name="path">As in "Battle/hit".</param>
    public void Play(string path, Vector2 place)
    {
        if (!sounds.TryGetValue(path, out Sound? sound))
        {
            sound = new Sound(path);
            sounds.Add(path, sound);
        }

        if (world.Now >= sound.Next)
        {
            sound.Next = world.Now + Pause;
            sound.Place.Value = new Vector3(place, 0);
            playback.Play(sound.Config);
        }
    }

    /// <summary>Ends all that sound at the moment.</summary>
    public void Stop(string path)
    {
        if (sounds.TryGetValue(path, out Sound? sound))
        {
            playback.Stop(sound.Config);
        }
    }

    private sealed class Sound
    {
        public Sound(string path)
        {
            Place = new PositionSoundParameter("#position", default, path);
            Config = new SoundConfig { Path = path, Group = Group, Parameters = [new("spread", 0.07f, path), new(SoundConfig.Limit, 4, path)] };
            Config.SpecialParameters.Add(Place);
        }

        public SoundConfig Config { get; }

        public PositionSoundParameter Place { get; }

        public double Next { get; set; }
    }
}
