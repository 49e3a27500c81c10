using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Rules.Arena;

/// <summary>How much of the arena is seen, and from where.</summary>
public interface ICameraHolder
{
    /// <summary>The middle of the picture.</summary>
    Vector2 CameraPosition { get; }

    /// <summary>How many times wider and higher the picture is for a moment than it is set up to be.</summary>
    float Widening { get; set; }

    /// <summary>Shows half of this height in an upright picture at once.</summary>
    void SetUp(float value);

    /// <summary>Gets there within <paramref name="duration"/> seconds.</summary>
    void ChangeOrthographicSize(float value, float duration, Ease ease);
}
