namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Shows some frames of a <see cref="Appearance"/> one after the other.</summary>
public struct FrameAnimation
{
    public int Start;

    public int Count;

    /// <summary>Seconds that each frame is shown.</summary>
    public float Period;

    /// <summary>Seconds before the next frame in which it already shines through; 0 for a hard change.</summary>
    public float Fade;

    /// <summary>After the last frame the entity is hidden; otherwise the first follows.</summary>
    public bool PlaysOnce;

    public float Time;

    /// <summary>Each entity begins at another frame, so that a crowd doesn't walk in step.</summary>
    public bool BeginsAnywhere;
}
