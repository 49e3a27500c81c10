using Brightloom.Framework.Sound;

namespace Brightloom.Vantra.Audio;

/// <summary>
/// The sounds of the game by their short ids, such as "tap" or "boss_music"; they stand in "SoundTable.json". An unknown id
/// is logged and silent.
/// </summary>
public interface ISoundProvider
{
    /// <summary>False if there is none of this id; one that is switched off or plays often enough already counts as played.</summary>
    bool TryPlaySound(string id);

    void TryStopSound(string id);

    void TryResumeSound(string id);

    void TryPauseSound(string id);

    SoundConfig? GetSound(string id);
}
