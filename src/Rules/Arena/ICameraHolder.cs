using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Rules.Arena;

/// <summary>How much of the arena is seen, and from where.</summary>
public interface ICameraHolder
{
    /// <summary>The middle of the picture.</summary>
    Vector2 CameraPosition { get; }

    /// <summary>Shows half of this height in an upright picture at once.</summary>
    void SetUp(float value);

    /// <summary>Gets there within <paramref name="duration"/> seconds.</summary>
    void ChangeOrthographicSize(float value, float duration, Ease ease);
}
