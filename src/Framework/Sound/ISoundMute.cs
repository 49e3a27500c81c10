namespace Brightloom.Framework.Sound;

/// <summary>Silences everything for a while, whatever the player's switches say.</summary>
public interface ISoundMute
{
    void Mute();

    void Unmute();
}
