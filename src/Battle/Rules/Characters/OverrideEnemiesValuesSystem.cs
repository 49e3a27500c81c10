/*
 * Sets the starting values of tagged newcomers once. The query picks entities that have the tag,
 * the data and the three components to be filled; OnUpdate overwrites these and then takes the tag
 * away, so that later changes to them last.
 */
namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>Makes hit points, speed and damage of a newcomer's <see cref="EnemyData"/>, before any other rule sees it.</summary>
public sealed class OverrideEnemiesValuesSystem : EntitySystem
{
    private readonly Query newcomers;
    private readonly Components<EnemyData> values;
    private readonly Components<HitPoints> healths;
    private readonly Components<MoveSpeed> speeds;
    private readonly Components<DamageAmount> damages;

    public OverrideEnemiesValuesSystem(World world)
        : base(world)
    {
        newcomers = world.With<OverridableTag, EnemyData>().With<HitPoints, MoveSpeed, DamageAmount>();
        values = world.Of<EnemyData>();
        healths = world.Of<HitPoints>();
        speeds = world.Of<MoveSpeed>();
        damages = world.Of<DamageAmount>();
        Require(newcomers);
    }

    protected override void OnUpdate()
    {
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow newcomer in newcomers)
        {
            EnemyData data = values[newcomer];
            // Hp and Defense are already multiplied by the overrides: 40 points with a factor of
            // 1.5 give 60.
            healths[newcomer] = new HitPoints(data.Hp, data.Defense);
            speeds[newcomer] = new MoveSpeed(data.Speed);
            damages[newcomer].BaseValue = data.Attack;
            commands.Remove<OverridableTag>(newcomer);
        }

        // Played after the loop, so that the query doesn't change while it is being walked.
        commands.Play();
    }
}
