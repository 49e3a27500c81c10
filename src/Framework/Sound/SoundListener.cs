using System.Numerics;

namespace Brightloom.Framework.Sound;

/// <summary>From where the player hears the world. Whoever moves the camera moves this.</summary>
public sealed class SoundListener
{
    // What stands at the edge of the picture is heard clearly from its side, but with both ears.
    private const float MostPan = 0.6f;

    public Vector3 Position { get; set; }

    /// <summary>World units to the left and right edge of the picture.</summary>
    public float HalfWidth { get; set; } = 5;

    internal float PanOf(Vector3 place) => Math.Clamp((place.X - Position.X) / HalfWidth, -1, 1) * MostPan;
}
