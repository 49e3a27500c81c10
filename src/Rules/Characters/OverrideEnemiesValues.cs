namespace Brightloom.Vantra.Battle.Rules.Characters;

/// <summary>An enemy's values before the stage's difficulty and the fight change them.</summary>
public struct EnemyData
{
    public EnemyOverrides Overrides;

    public EnemyProperties Values;

    public readonly float Hp => Overrides.HpModifier * Values.Hp;

    public readonly float Defense => Overrides.DefenseModifier * Values.Defense;

    public readonly float Attack => Overrides.AttackModifier * Values.Attack;

    public readonly float Speed => Overrides.SpeedModifier * Values.Speed;
}

/// <summary>Factors by which a wave or a summoner changes the values of its enemies.</summary>
public record struct EnemyOverrides(float HpModifier, float DefenseModifier, float AttackModifier, float SpeedModifier)
{
    public static EnemyOverrides Default => new(1, 1, 1, 1);
}

/// <summary>
/// A newcomer that doesn't keep the values of its kind: those of its <see cref="EnemyData"/> still have to be set.
/// </summary>
public struct OverridableTag;

/// <summary>Makes hit points, speed and damage of a newcomer's <see cref="EnemyData"/>, before any other rule sees it.</summary>
public sealed class OverrideEnemiesValuesSystem(World world, StageDifficulty stage, EnemyModifierProvider run, IDefenceConfig defence)
    : EntitySystem(world, world.With<OverridableTag, EnemyData>().With<HitPoints, MoveSpeed, DamageAmount>())
{
    private readonly Components<EnemyData> values = world.Of<EnemyData>();
    private readonly Components<HitPoints> healths = world.Of<HitPoints>();
    private readonly Components<MoveSpeed> speeds = world.Of<MoveSpeed>();
    private readonly Components<DamageAmount> damages = world.Of<DamageAmount>();

    protected override void OnUpdate()
    {
        (float hp, float defense, float attack, float speed) = stage.Current;
        CommandBuffer commands = World.CreateBuffer();
        foreach (EntityRow newcomer in Entities)
        {
            EnemyData data = values[newcomer];
            healths[newcomer] = new HitPoints(data.Hp * run.HpModifier * hp, data.Defense * defense);
            healths[newcomer].InitializeDefenseCoefficients(defence.DefenseConvertCoefficient, defence.MinDamageCoefficient);
            speeds[newcomer] = new MoveSpeed(data.Speed * run.SpeedModifier * speed);
            damages[newcomer].BaseValue = data.Attack * run.AttackModifier * attack;
            commands.Remove<OverridableTag>(newcomer);
        }

        commands.Play();
    }
}
