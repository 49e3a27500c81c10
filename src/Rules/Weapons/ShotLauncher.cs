/*
 * Records in the caller's command buffer all that one shot needs: its entity, side, place,
 * movement, what it ends with, and a mark where it is headed. The returned entity is meant for
 * further commands in the same buffer, as ReleaseShuttlesSystem does when it appends a BounceRect.
 * The weapon's Target is read here, so a caller that clears it must launch first.
 */
namespace Brightloom.Vantra.Battle.Rules.Weapons;

/// <summary>Makes a shot of a projectile and sends it on its way.</summary>
internal sealed class ShotLauncher(World world)
{
    private readonly Components<WorldTransform> places = world.Of<WorldTransform>();
    private readonly Components<TeamMarker> teams = world.Of<TeamMarker>();
    private readonly Components<Target> targets = world.Of<Target>();
    private readonly EnemyOrigins origins = new(world);

    /// <param name="from">Where the shot begins.</param>
    /// <param name="direction">Of length 1.</param>
    public Entity Launch(Entity weapon, in Projectile projectile, Vector2 from, Vector2 direction, float size, CommandBuffer commands)
    {
        Entity shot = commands.Create(projectile.Shot);
        commands.Add(shot, teams[weapon]);
        commands.Add(shot, new LaunchedFromWeapon { Value = weapon });
        WorldTransform origin = places[weapon];
        float angle = projectile.IsUpright ? 0 : direction.Angle() + projectile.Turn;
        if (projectile.StaysWithWeapon)
        {
            // An attached shot is placed relative to its weapon, so the weapon's place and angle
            // are taken out. For a weapon at (3, 0) turned by 90 degrees, a shot from (3, 2) gets
            // the local point (2, 0).
            commands.Add(shot, LocalTransform.At(new Vector3((from - origin.Point).Turned(-origin.Angle), projectile.Depth), angle - origin.Angle, projectile.Scale * size));
            commands.Attach(shot, weapon);
        }
        else
        {
            commands.Add(shot, LocalTransform.At(new Vector3(from, projectile.Depth), angle, projectile.Scale * size));
        }

        if (projectile.EndsWithWeapon)
        {
            commands.Add(shot, new DestroyWith { Entity = weapon });
        }

        if (projectile.Flies)
        {
            commands.Add(shot, new MoveInDirection { TargetDirection = direction });
        }

        if (projectile.FlightSeconds > 0 && targets[weapon].Point is { } goal)
        {
            // Speed follows from the distance: 6 units in 1.5 seconds make 4 per second. This
            // needs a target Point; a target that is only an entity sets no speed.
            commands.Add(shot, new MoveSpeed(Vector2.Distance(from, goal) / projectile.FlightSeconds));
        }

        if (projectile.PullBack > 0)
        {
            commands.Add(shot, new GravityFactor { Value = -direction * projectile.PullBack });
        }

        HandOver(weapon, shot, projectile.Shot, commands);
        if (projectile.Mark is { } mark)
        {
            Entity marked = commands.Create(mark);
            // Without a target Point, the mark lies Reach away from where the shot begins, not
            // from the weapon.
            commands.Add(marked, LocalTransform.AtPoint(targets[weapon].Point ?? (from + (direction * projectile.Reach))));
            commands.Add(marked, new DestroyWith { Entity = shot });
        }

        return shot;
    }

    /// <summary>What the shot takes over from those who fire it.</summary>
    private void HandOver(Entity weapon, Entity shot, Template template, CommandBuffer commands)
    {
        // Here Point goes before Entity, the other way round than in
        // FireWeaponsSystem.PlaceOfTarget. With neither, the shot gets no moving target.
        Target target = targets[weapon];
        if (target.Point is { } point)
        {
            commands.Add(shot, new MovingTarget { Position = point });
        }
        else if (target.Entity != Entity.None)
        {
            commands.Add(shot, new MovingTargetEntity { Entity = target.Entity });
        }

        // A weapon that a boss has put on the ground is as strong as he.
        Entity owner = world.ParentOf(weapon);
        origins.HandOver(owner == Entity.None ? weapon : owner, shot, template, commands);
    }
}

/// <summary>On a shot: the weapon it came from, which may be gone.</summary>
public struct LaunchedFromWeapon
{
    /// <summary>
    /// Check that it still has a component before reading it, as ResetTimerOnDestroySystem does.
    /// </summary>
    public Entity Value;
}
