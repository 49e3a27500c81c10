namespace Brightloom.Vantra.Battle.Show.Feedback;

internal struct DamageNumber
{
    /// <summary>Who was hit or healed.</summary>
    public Entity Target;

    public NumberKind Kind;

    public float Value;

    public Vector2 Place;

    public float Age;
}
