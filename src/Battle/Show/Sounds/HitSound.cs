namespace Brightloom.Vantra.Battle.Show.Sounds;

/// <summary>On a shot: how its hits sound instead of like all others.</summary>
public struct HitSound
{
    /// <summary>See <see cref="BattleSounds"/>; null for nothing at all, not even when it beats an elite.</summary>
    public string? Id;
}
