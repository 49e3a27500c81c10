using System.Numerics;

namespace Brightloom.Framework.Sound.Parameters;

/// <summary>Where in the world a sound comes from; see <see cref="SoundListener"/>.</summary>
public sealed record PositionSoundParameter(string Id, Vector3 Value, string BoundTo) : SpecialSoundParameter(Id, BoundTo)
{
    /// <summary>A new place counts from the next time the sound is played.</summary>
    public Vector3 Value { get; set; } = Value;
}
