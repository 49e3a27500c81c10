namespace Brightloom.Framework.Sound;

/// <summary>What the player can switch off.</summary>
public enum SoundGroup
{
    Music,
    Sounds,
}
