namespace Brightloom.Framework.Sound;

/// <summary>The player's switches for sounds and music, which this device remembers.</summary>
public interface ISound
{
    void Initialize();

    bool IsEnabled(SoundGroup group);

    void ChangeAvailability(SoundGroup group, bool enabled);
}
