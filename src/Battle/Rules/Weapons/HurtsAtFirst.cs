namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>A blast: it hurts whoever stands in it when it bursts. What is seen of it afterwards is harmless.</summary>
public struct HurtsAtFirst
{
    /// <summary>A moment longer than a frame, as it meets others only in the step after it appears.</summary>
    public const float BlastSeconds = 0.1f;

    public float Seconds;
}
