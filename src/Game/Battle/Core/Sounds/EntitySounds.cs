namespace Brightloom.Vantra.Battle.Core.Sounds;

/// <summary>What is heard of an entity when it appears and ends. By the ids of <see cref="BattleSounds"/>; null for nothing.</summary>
public struct EntitySounds
{
    public string? Start;

    public string? End;

    /// <summary>The first sound is cut off when the entity ends.</summary>
    public bool StopsWithEntity;

    internal bool HasStarted;
}
