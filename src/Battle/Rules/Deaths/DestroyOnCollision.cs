namespace Brightloom.Vantra.Battle.Rules.Deaths;

/// <summary>A shot that ends when it hits; it hurts only one target a frame.</summary>
public struct DestroyOnCollision
{
    /// <summary>Seconds of touch it survives; they pass once for each entity it touches.</summary>
    public float Delay;
}
