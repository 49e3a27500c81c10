using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>The picture of an entity, painted by <see cref="BattlePainter"/> where it stands.</summary>
public struct Appearance
{
    public Picture[] Frames;

    public int Frame;

    /// <summary>Painted above <see cref="Frame"/> with <see cref="NextOpacity"/>, for a soft change.</summary>
    public int NextFrame;

    public float NextOpacity;

    /// <summary>Width in world units.</summary>
    public float Size;

    /// <summary>Squashes and stretches the picture.</summary>
    public Vector2 Stretch;

    /// <summary>How high it hovers over the place where it stands.</summary>
    public float Lift;

    /// <summary>Width of the shadow on the ground; 0 for none.</summary>
    public float Shadow;

    public bool IsHidden;

    /// <summary>Lies on the ground, below all that stands.</summary>
    public bool IsFlat;

    /// <summary>Looks to the left; all pictures are drawn looking to the right.</summary>
    public bool IsMirrored;

    public Color Tint;

    public Color Flash;

    public static Appearance Of(Picture[] frames, float size) => new() { Frames = frames, Size = size, Stretch = Vector2.One, Tint = Color.White };
}
