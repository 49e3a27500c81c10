/*
 * Copies the hero's position to the camera at each LateUpdate, without smoothing or limits.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Entities;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Transforms;
using Brightloom.Vantra.Battle.Core.Characters;

namespace Brightloom.Vantra.Battle.Core.Looks;

/// <summary>Keeps the camera on the hero. It stays where he fell.</summary>
public sealed class FollowPlayer(World world, Camera camera) : Component, ILateUpdated
{
    private readonly Query heroes = world.With<PlayerTag, LocalTransform>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    public void LateUpdate(FrameClock clock)
    {
        // With no hero the loop does nothing, and so the camera keeps its last position; with
        // several, the last one visited would win.
        foreach (Row hero in heroes)
        {
            camera.Position = transforms[hero].Point;
        }
    }
}
