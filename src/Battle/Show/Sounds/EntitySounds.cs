namespace Brightloom.Vantra.Battle.Show.Sounds;

/// <summary>What is heard of an entity by itself. By the ids of <see cref="BattleSounds"/>; null for nothing.</summary>
public struct EntitySounds
{
    public string? Start;

    public string? End;

    /// <summary>When it turns back at an edge.</summary>
    public string? Bounce;

    /// <summary>The first sound is cut off when the entity ends.</summary>
    public bool StopsWithEntity;

    internal bool HasStarted;
    internal bool HasBounced;
}
