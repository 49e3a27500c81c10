namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>
/// What is still seen of one that was beaten. It is a picture only, an entity of its own: nobody aims at it, and with
/// nobody looking there is none.
/// </summary>
public struct Remains
{
    /// <summary>Seconds until nothing is left.</summary>
    public float Length;

    public float Age;

    /// <summary>The blow carries it on, in world units a second.</summary>
    public Vector2 Drift;
}
