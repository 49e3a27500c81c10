using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
using Brightloom.Vantra.Battle.Show.Arena;

namespace Brightloom.Vantra.Battle.Show.Feedback;

/// <summary>
/// Tells the player that the hero is hurt without covering what hurts him: the edge of the picture turns red, and the
/// picture shakes a little. While he is nearly beaten the edge glows on.
/// </summary>
public sealed class Alarm(GameLoop loop, CameraShake shake) : Component, IPainted
{
    private const float PulseSeconds = 0.45f;
    private const float ShakeSeconds = 0.2f;
    private const float ShakeWidth = 0.09f;

    /// <summary>The share of health below which the hero is in danger.</summary>
    private const float Danger = 0.3f;

    private static readonly Color Red = Color.Hex("#FF3B5C");
    private static readonly Curve Glow = Curve.Through((0, 0.4f), (0.15f, 1), (1, 0));

    private readonly Picture edge = loop.Platform.Pictures.Get("Effects/edge");
    private float pulse = PulseSeconds;
    private bool isHurtAgain;
    private float time;
    private float health = 1;

    public int Layer => 50;

    public void Pulse()
    {
        // However many wounds there are during a pulse, one more follows it.
        isHurtAgain = pulse < PulseSeconds;
        if (!isHurtAgain)
        {
            Begin();
        }
    }

    /// <param name="delta">Seconds that have passed.</param>
    /// <param name="health">The share of his health that the hero has left.</param>
    public void Advance(float delta, float health)
    {
        this.health = health;
        time += delta;
        pulse = Math.Min(pulse + delta, PulseSeconds);
        if (pulse == PulseSeconds && isHurtAgain)
        {
            isHurtAgain = false;
            Begin();
        }
    }

    public void Paint(DrawList list)
    {
        float weakness = Math.Clamp((Danger - health) / Danger, 0, 1);
        float heartbeat = 0.75f + (0.25f * MathF.Sin(time * 7));
        float opacity = Math.Max(Glow.At(pulse / PulseSeconds) * (health > 0.5f ? 0.3f : 0.55f), weakness > 0 ? (0.2f + (0.25f * weakness)) * heartbeat : 0);
        if (opacity > 0)
        {
            Vector2 size = loop.Screen.Pixels;
            list.Add(edge, new Rect(0, 0, size.X, size.Y), Matrix3x2.Identity, Red.Fade(opacity));
        }
    }

    private void Begin()
    {
        pulse = 0;
        shake.Start(ShakeWidth, ShakeSeconds);
    }
}
