namespace Brightloom.Vantra.Battle.Show.Arena;

/// <summary>Shakes the picture a little when something heavy happens.</summary>
public sealed class CameraShake
{
    private float width;
    private float seconds;
    private float age;

    /// <summary>By how much the camera is off, in world units.</summary>
    public Vector2 Offset => age < seconds ? new Vector2(MathF.Sin(age * 70), MathF.Cos(age * 57)) * (width * (1 - (age / seconds))) : default;

    /// <param name="width">In world units.</param>
    public void Start(float width, float seconds) => (this.width, this.seconds, age) = (width, seconds, 0);

    public void Advance(float delta) => age += delta;
}
