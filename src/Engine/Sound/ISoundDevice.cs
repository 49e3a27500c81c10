namespace Brightloom.Engine.Sound;

/// <summary>
/// Plays the sounds of the game. <see cref="Mixer"/> is the one that is heard, <see cref="SilentSound"/> serves where
/// nobody listens.
/// </summary>
public interface ISoundDevice
{
    /// <summary>The volume of everything, 0 to 1.</summary>
    float MasterVolume { get; set; }

    /// <summary>Makes sounds ready before the first of them is played: all of a folder, "Ui", or one piece, "Music/lobby".</summary>
    void Load(string group)
    {
    }

    /// <summary>Gives back the memory of what won't be played for a while.</summary>
    void Unload(string group)
    {
    }

    /// <summary>How a sound looks, for pictures of it; null while it isn't ready.</summary>
    SoundShape? ShapeOf(string name, int parts) => null;

    /// <summary>Plays a sound by its path below "resources/Sounds" without its ending, as in "Ui/press"; null if there is none.</summary>
    IVoice? Play(string name, float volume = 1, float pitch = 1, bool loop = false);
}
