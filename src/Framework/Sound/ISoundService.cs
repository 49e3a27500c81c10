using Brightloom.Framework.Sound.Loading;

namespace Brightloom.Framework.Sound;

/// <summary>What makes the sounds heard. Others go through <see cref="ISoundPlayback"/>, which obeys the player's switches.</summary>
public interface ISoundService : ISoundPlayback, ISoundMute, ISoundParameterApplier
{
    ISpecificSoundLoader SoundLoader { get; }

    /// <summary>Whether one more of this sound may begin now.</summary>
    bool CanPlay(SoundConfig config);

    void ApplySettings(SoundGroup group, bool enabled);
}
