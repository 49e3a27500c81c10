namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Which side a character, weapon or shot is on. Who has none neither hurts nor is hurt by contact.</summary>
public struct TeamMarker
{
    public TeamId TeamId;
}

public enum TeamId
{
    Player,
    Enemy,
}

/// <summary>What a collider can be, as the category bits of the physics.</summary>
public static class CollisionLayers
{
    public const uint Player = 1;
    public const uint WalkingEnemy = 2;
    public const uint FlyingEnemy = 4;
    public const uint Wall = 8;
    public const uint Box = 16;
    public const uint PlayerShot = 32;
    public const uint EnemyShot = 64;

    /// <summary>Both kinds; what a weapon of the hero names in its mask.</summary>
    public const uint Enemy = WalkingEnemy | FlyingEnemy;
}
