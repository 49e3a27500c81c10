namespace Brightloom.Vantra.Battle.Rules.Waves;

/// <summary>Brings an enemy back that the hero has left behind. An enemy without it may stay behind.</summary>
public struct Respawn
{
    public RespawnType Type;

    /// <summary>Size of the rectangle around the hero that it must leave; zero for a circle or the stage's <see cref="SafeArea"/>.</summary>
    public Vector2 Rect;

    /// <summary>Radius of such a circle, or 0.</summary>
    public float Radius;

    /// <summary>Seconds between two returns.</summary>
    public float DelayBetweenRespawns;

    /// <summary>Seconds until it may return again.</summary>
    public float Timer;
}
