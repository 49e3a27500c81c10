namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>Touching something of these categories starts its last seconds.</summary>
public struct AutoDestroyOnCollision
{
    /// <summary>Seconds from the touch to the end.</summary>
    public float Delay;

    /// <summary>See <see cref="CollisionLayers"/>.</summary>
    public uint CollideWith;
}
