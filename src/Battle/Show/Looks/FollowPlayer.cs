/*
 * Places the camera and the sound listener on the hero in the late update, with the alarm's shake
 * laid over the camera alone.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Framework.Sound;
using Brightloom.Vantra.Battle.Show.Feedback;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Keeps the player's eye and ear on the hero. They stay where he fell.</summary>
public sealed class FollowPlayer(World world, Camera camera, SoundListener listener, Alarm alarm) : Component, ILateUpdated
{
    private readonly Query heroes = world.With<PlayerTag, LocalTransform>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    public void LateUpdate(FrameClock clock)
    {
        // Without a hero the query is empty and nothing is written, so both keep their last
        // values.
        foreach (EntityRow hero in heroes)
        {
            camera.Position = transforms[hero].Point + alarm.Shake;
            listener.Position = transforms[hero].Position;
            // Read anew each time, so that the listener's width follows the camera's view.
            listener.HalfWidth = camera.Seen.X / 2;
        }
    }
}
