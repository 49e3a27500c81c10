/*
 * Sets the camera's size, place and shake, and moves the sound listener and the lantern along.
 * FollowPlayer drives it all once a frame: it advances the CameraHolder, whose size changes run on
 * that time, and the shake before it reads the offset.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
using Brightloom.Framework.Sound;

namespace Brightloom.Vantra.Battle.Show.Arena;

/// <summary>
/// Keeps the arena's width the same on all upright screens: a longer one shows more above and below, a wider one more at
/// the sides.
/// </summary>
public sealed class CameraHolder(Camera camera, Screen screen) : ICameraHolder
{
    private const float TargetResolution = 16 / 9f;

    private float from;
    private float to;
    private float duration;
    private float time;
    private float widening = 1;
    private Ease ease;

    public Vector2 CameraPosition => camera.Position;

    public float Widening
    {
        get => widening;
        set
        {
            widening = value;
            Advance(0);
        }
    }

    public void SetUp(float value) => ChangeOrthographicSize(value, 0, Ease.Linear);

    public void ChangeOrthographicSize(float value, float duration, Ease ease)
    {
        // Read before the next line overwrites the fields that Now() uses, so a change begun
        // during another goes on from the size reached.
        from = duration > 0 ? Now() : value;
        (to, this.duration, this.ease, time) = (value, duration, ease, 0);
        Advance(0);
    }

    public void Advance(float delta)
    {
        time += delta;
        // At 1000 by 2000 pixels the factor is 2 / 1.78, about 1.13; at 16:9 or wider it stays 1.
        camera.Size = Now() * widening * Math.Max(1, screen.Pixels.Y / screen.Pixels.X / TargetResolution);
    }

    /// <summary>
    /// A duration of 0 gives the end value at once and avoids dividing by it.
    /// </summary>
    private float Now() => duration > 0 ? float.Lerp(from, to, ease.At(time / duration)) : to;
}

/// <summary>Keeps the player's eye and ear on the seen area, and the light with the hero.</summary>
public sealed class FollowPlayer(
    World world, SeenArea seen, Camera camera, CameraHolder holder, Lantern lantern, SoundListener listener, CameraShake shake) : Component, ILateUpdated
{
    private const float Glimmer = 0.25f;

    private readonly Components<PlayerTag> heroes = world.Of<PlayerTag>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();

    public void LateUpdate(FrameClock clock)
    {
        holder.Advance(clock.Delta);
        shake.Advance(clock.Delta);
        // Only the camera shakes; the listener keeps to the steady middle.
        camera.Position = seen.Middle + shake.Offset;
        listener.Position = new Vector3(seen.Middle, 0);
        listener.HalfWidth = seen.Size.X / 2;
        float strength = Glimmer;
        // Without a hero the lantern keeps its last place and sinks to a glimmer.
        if (heroes.Count > 0)
        {
            Entity hero = heroes.Only();
            lantern.Place = transforms[hero].Point;
            strength = healths[hero].IsAlive ? 1 : Glimmer;
        }

        // Closes four times Delta of the gap: in 0.05 seconds a fifth, so from 0.25 towards 1 it
        // reaches 0.4. The cap keeps frames over a quarter second from overshooting.
        lantern.Strength += (strength - lantern.Strength) * Math.Min(1, clock.Delta * 4);
    }
}
