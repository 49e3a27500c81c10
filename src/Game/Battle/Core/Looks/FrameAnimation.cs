namespace Brightloom.Vantra.Battle.Core.Looks;

/// <summary>Shows some frames of a <see cref="Appearance"/> one after the other.</summary>
public struct FrameAnimation
{
    public int Start;

    public int Count;

    /// <summary>Seconds that each frame is shown.</summary>
    public float Period;

    public float Time;

    /// <summary>Each entity begins at another frame, so that a crowd doesn't walk in step.</summary>
    public bool BeginsAnywhere;
}
