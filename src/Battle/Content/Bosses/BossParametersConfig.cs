using Brightloom.Vantra.Battle.Content.Skills;
using Keystave.Configuration;
using Keystave.Json;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Battle.Content.Bosses;

/// <summary>What a stage changes of a boss: "boss_spindle_workshop" holds for the boss "boss_spindle" in the workshop.</summary>
[Config("boss_*", typeof(BossParametersConfig), IsMultiConfig = true, IsOptional = true)]
public interface IBossParametersConfig
{
    StateSwitchingType? SwitchingType { get; }

    /// <summary>The states that he goes without there, by their ids.</summary>
    IReadOnlyList<string> BlackList { get; }

    IReadOnlyList<BossStateParameters?> Parameters { get; }

    BoundaryParameters Boundaries { get; }
}

internal static class BossParametersExtensions
{
    public static BossStateDescription Apply(this IBossParametersConfig stage, BossStateDescription state) =>
        stage.Find(state.Id)?.Apply(state) ?? state;

    /// <param name="name">Of the weapon.</param>
    public static WeaponDesign Apply(this IBossParametersConfig stage, string name, WeaponDesign weapon) =>
        stage.Find(name)?.Apply(weapon) ?? weapon;

    /// <summary>Of two for the same state the first counts.</summary>
    private static BossStateParameters? Find(this IBossParametersConfig stage, string id) =>
        stage.Parameters.FirstOrDefault(parameters => parameters?.Id == id);
}

public sealed class BossParametersConfig : ConfigFile, IBossParametersConfig
{
    public StateSwitchingType? SwitchingType { get; set; }

    public IReadOnlyList<string> BlackList { get; set; } = [];

    [JsonProperty(ItemConverterType = typeof(BossParametersJsonConverter))]
    public IReadOnlyList<BossStateParameters?> Parameters { get; set; } = [];

    public BoundaryParameters Boundaries { get; set; }
}

/// <summary>Changes one kind of state. What it leaves out stays as it was authored.</summary>
public abstract class BossStateParameters
{
    /// <summary>Of the state, or of its weapon.</summary>
    public abstract string Id { get; }

    public virtual BossStateDescription Apply(BossStateDescription state) => state;

    public virtual WeaponDesign Apply(WeaponDesign design) => design;
}

public sealed class BossStateParameterAttribute(string id) : IdAttribute(id);

internal sealed class BossParametersJsonConverter : AttributedObjectsConverter<BossStateParameterAttribute, BossStateParameters>;

[BossStateParameter("Idle")]
public sealed class IdleBossStateParameters : BossStateParameters
{
    public override string Id => "Idle";

    public float? MinDuration { get; set; }

    public float? MaxDuration { get; set; }

    public override BossStateDescription Apply(BossStateDescription state) => state is BossIdleStateDescription idle
        ? idle with { MinDuration = MinDuration ?? idle.MinDuration, MaxDuration = MaxDuration ?? idle.MaxDuration }
        : state;
}

[BossStateParameter("ActivateWeapon")]
public sealed class ActivateWeaponBossStateParameters : BossStateParameters
{
    public override string Id => WeaponId;

    public string WeaponId { get; set; } = "";

    public WeaponParameters? Weapon { get; set; }

    public ShotParameters? Shot { get; set; }

    public float? Duration { get; set; }

    public override BossStateDescription Apply(BossStateDescription state) => state is ActivateWeaponStateDescription weapon
        ? weapon with { Duration = Duration ?? weapon.Duration }
        : state;

    public override WeaponDesign Apply(WeaponDesign design)
    {
        design = Weapon?.Apply(design) ?? design;
        return Shot is null ? design : design with { Shot = Shot.Apply(design.Shot) };
    }
}

/// <summary>Times in seconds, angles in degrees.</summary>
public sealed class WeaponParameters
{
    public float? InitialCooldown { get; set; }

    public float? ShotCooldown { get; set; }

    /// <summary>Shots of a salvo ...</summary>
    public int? ShotCount { get; set; }

    /// <summary>... and the time between them.</summary>
    public float? ShotRate { get; set; }

    /// <summary>Several shots leave side by side.</summary>
    public bool? MultiShot { get; set; }

    public int? BulletsAmount { get; set; }

    public float? AngularScatter { get; set; }

    public ShootLaunchType? LaunchType { get; set; }

    public float? AngleStep { get; set; }

    /// <summary>How far from the middle the shots begin.</summary>
    public float? CircumcircleRadius { get; set; }

    internal WeaponDesign Apply(WeaponDesign weapon)
    {
        bool isFan = MultiShot ?? weapon.Fan > 1;
        return weapon with
        {
            FirstDelay = InitialCooldown ?? weapon.FirstDelay,
            Cooldown = ShotCooldown ?? weapon.Cooldown,
            Salvo = ShotCount ?? weapon.Salvo,
            Rate = ShotRate ?? weapon.Rate,
            Fan = isFan ? BulletsAmount ?? weapon.Fan : 1,
            Scatter = isFan ? AngularScatter ?? weapon.Scatter : 0,
            Aim = LaunchType switch
            {
                ShootLaunchType.EntityTargeted => AimKind.Hero,
                ShootLaunchType.PointTargeted => AimKind.NearHero,
                ShootLaunchType.RandomDirection or ShootLaunchType.AngleStep => AimKind.AnyDirection,
                ShootLaunchType.Forward => AimKind.OwnersRush,
                _ => weapon.Aim,
            },
            AimAngle = AngleStep ?? weapon.AimAngle,
            Distance = CircumcircleRadius ?? weapon.Distance,
        };
    }
}

public enum ShootLaunchType
{
    EntityTargeted,
    PointTargeted,
    RandomDirection,
    AngleStep,
    Forward,
}

public sealed class ShotParameters
{
    /// <summary>0 for no end by time.</summary>
    public float? Lifetime { get; set; }

    /// <summary>0 for a shot that stays where it begins.</summary>
    public float? Speed { get; set; }

    public float? DamageMultiplier { get; set; }

    internal ShotDesign Apply(ShotDesign shot) => shot with
    {
        Life = Lifetime is <= 0 ? float.PositiveInfinity : Lifetime ?? shot.Life,
        Speed = Math.Max(0, Speed ?? shot.Speed),
        Damage = DamageMultiplier ?? shot.Damage,
    };
}

public sealed class BossParametersProvider(IMultiConfig<IBossParametersConfig> configs, IStageSelector stages)
{
    /// <param name="boss">As the tables name him: "boss_spindle".</param>
    /// <returns>Null if this stage changes nothing of him.</returns>
    public IBossParametersConfig? GetConfigFor(string boss) => configs.GetById(
        $"{boss.Replace("boss_", "", StringComparison.Ordinal)}_{stages.Stage?.Id.ToTableName()}");
}
