/*
 * Copies the hero's place into PlayerData, then turns his Steering into a velocity, an Orientation
 * and the MovedInThisFrame mark, which other systems read in place of the input. Letting go or
 * reviving sets the velocity to zero.
 */
using Brightloom.Engine.Physics;

namespace Brightloom.Vantra.Battle.Rules.Player;

/// <summary>Sends the hero where the thumb drags, always at full speed.</summary>
public sealed class MovePlayerSystem(World world) : EntitySystem(world)
{
    /// <summary>Drags shorter than this, in pixels squared, are a resting thumb: the hero keeps his way.</summary>
    private const float DeadZone = 10;

    private readonly Query heroes = world.With<PlayerData, Steering, MoveSpeed>().With<LocalTransform, Velocity>();
    private readonly Components<PlayerData> players = world.Of<PlayerData>();
    private readonly Components<Steering> steering = world.Of<Steering>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();
    private readonly Components<Velocity> velocities = world.Of<Velocity>();
    private readonly Components<Revive> revives = world.Of<Revive>();

    protected override void OnUpdate()
    {
        foreach (EntityRow hero in heroes)
        {
            ref PlayerData player = ref players[hero];
            // Stored before the checks below, so that it stays current while he stands or revives.
            player.Position = transforms[hero].Point;
            // Cleared first, because both the early exit and a drag within the dead zone rely on
            // it being false.
            player.MovedInThisFrame = false;
            if (!steering[hero].IsHeld || (revives.Has(hero) && revives[hero].IsReviving))
            {
                velocities[hero].Value = Vector2.Zero;
                continue;
            }

            Vector2 drag = steering[hero].Drag;
            // A drag of 3 by 1 pixels gives 10 and is still at rest; 3 by 2 gives 13 and steers.
            if (drag.LengthSquared() > DeadZone)
            {
                player.Orientation = drag;
                player.MovedInThisFrame = true;
                velocities[hero].Value = drag.Direction() * speeds[hero].CurrentValue;
            }
        }
    }
}
