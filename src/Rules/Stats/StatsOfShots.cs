namespace Brightloom.Vantra.Battle.Rules.Stats;

/// <summary>Makes the hero's shots fly, turn and last as his skills say, also those that are under way.</summary>
public sealed class SkillSpeedAndDurationSystem(World world, StatModifiers modifiers) : EntitySystem(world)
{
    private readonly Query flying = world.With<Items<DamagingCollision>, TeamMarker, MoveSpeed>().Without<EnemyTag>();
    private readonly Query turning = world.With<TurnsWithSkillSpeed, Rotate, TeamMarker>();
    private readonly Query hunting = world.With<Hunt, TeamMarker>();
    private readonly Query lasting = world.With<Items<DamagingCollision>, TeamMarker, EntityLifetime>().Without<IgnoresSkillDuration>();
    private readonly Query marked = world.With<LastsWithSkillDuration, EntityLifetime>();
    private readonly Components<TeamMarker> teams = world.Of<TeamMarker>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<Rotate> turns = world.Of<Rotate>();
    private readonly Components<Hunt> hunts = world.Of<Hunt>();
    private readonly Components<EntityLifetime> lifetimes = world.Of<EntityLifetime>();
    private readonly Components<KeepsPath> paths = world.Of<KeepsPath>();

    protected override void OnUpdate()
    {
        float speed = modifiers.Get(ModifierType.SkillSpeed);
        foreach (EntityRow shot in flying)
        {
            if (IsHeros(shot))
            {
                speeds[shot].Modifier = speed;
            }
        }

        foreach (EntityRow shot in turning)
        {
            if (IsHeros(shot))
            {
                turns[shot].Modifier = 1 + speed;
            }
        }

        foreach (EntityRow shot in hunting)
        {
            if (IsHeros(shot))
            {
                hunts[shot].Modifier = 1 + speed;
            }
        }

        float duration = 1 + modifiers.Get(ModifierType.SkillDuration);
        foreach (EntityRow shot in lasting)
        {
            if (IsHeros(shot))
            {
                lifetimes[shot].Modifier = paths.Has(shot) ? 1 / (1 + speed) : duration;
            }
        }

        foreach (EntityRow entity in marked)
        {
            lifetimes[entity].Modifier = duration;
        }
    }

    private bool IsHeros(EntityRow shot) => teams[shot].TeamId == TeamId.Player;
}

/// <summary>The hero's skill duration doesn't make this shot last longer.</summary>
public struct IgnoresSkillDuration;

/// <summary>
/// A shot that comes back, or ends at a certain place. The hero's skill speed lets it go the same way in less time; his skill
/// duration doesn't make the way longer.
/// </summary>
public struct KeepsPath;

/// <summary>The hero's skill duration makes it last longer although it hurts nobody itself. His shots need no such mark.</summary>
public struct LastsWithSkillDuration;

/// <summary>The hero's skill speed makes it turn faster; without this, only fly faster.</summary>
public struct TurnsWithSkillSpeed;

/// <summary>Its size, with that of its collider, follows the hero's skill range.</summary>
public struct GrowsWithSkillRange
{
    public float InitialScale;
}

public sealed class GrowWithSkillRangeSystem(World world, StatModifiers modifiers)
    : EntitySystem(world, world.With<GrowsWithSkillRange, LocalTransform>())
{
    private readonly Components<GrowsWithSkillRange> sizes = world.Of<GrowsWithSkillRange>();
    private readonly Components<LocalTransform> transforms = world.Of<LocalTransform>();

    protected override void OnUpdate()
    {
        float factor = 1 + modifiers.Get(ModifierType.SkillRange);
        foreach (EntityRow row in Entities)
        {
            transforms[row].Scale = sizes[row].InitialScale * factor;
        }
    }
}
