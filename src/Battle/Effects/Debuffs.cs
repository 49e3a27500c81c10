using Brightloom.Vantra.Battle.Show.Arena;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Effects;

/// <summary>Enemies are faster.</summary>
[EffectConfig("frenzy")]
public sealed class Frenzy : Debuff
{
    /// <summary>A factor, as all values of enemies here.</summary>
    public float MobsSpeedIncrease { get; set; }

    [Inject]
    private EnemyModifierProvider Enemies { get; set; } = null!;

    public override void Apply() => Enemies.SpeedModifier = MobsSpeedIncrease;
}

/// <summary>Enemies hit harder and take more.</summary>
[EffectConfig("parameters_up")]
public sealed class ParametersUp : Debuff
{
    public float MobsAttackIncrease { get; set; }

    public float MobsHpIncrease { get; set; }

    [Inject]
    private EnemyModifierProvider Enemies { get; set; } = null!;

    public override void Apply()
    {
        Enemies.AttackModifier = MobsAttackIncrease;
        Enemies.HpModifier = MobsHpIncrease;
    }
}

/// <summary>The hero sees only what is near him.</summary>
[EffectConfig("solar_eclipse")]
public sealed class SolarEclipse : Debuff
{
    /// <summary>How far he sees, in units of the arena.</summary>
    public float Radius { get; set; }

    [Inject]
    private VisionObscurer VisionObscurer { get; set; } = null!;

    public override void Apply() => VisionObscurer.Obscure(Radius);
}

/// <summary>Boxes have less help in them, and beads may teach less.</summary>
[EffectConfig("items_halved")]
public sealed class ItemsHalved : Debuff, IDropWeightProcessor
{
    /// <summary>What is left of the experience, as a factor.</summary>
    public float ExperienceDecrease { get; set; }

    /// <summary>The share of the help that is missing.</summary>
    public float DropDecrease { get; set; }

    public Priority Priority => Priority.Simple;

    [Inject]
    private BoxSpawner Boxes { get; set; } = null!;

    [Inject]
    private ExperienceDropProcessor Experience { get; set; } = null!;

    public override void Apply()
    {
        Boxes.Register(this);
        Experience.Modifier = ExperienceDecrease;
    }

    public IEnumerable<BoxDropWeight> Process(IEnumerable<BoxDropWeight> weights) =>
        weights.Empty(DropDecrease, BoxDropType.Magnet, BoxDropType.Heal, BoxDropType.Bomb);
}

/// <summary>Boxes have no gold in them. For runs that pay otherwise.</summary>
[EffectConfig("remove_gold")]
public sealed class RemoveGoldDrop : Debuff, IDropWeightProcessor
{
    public override bool IsHidden => true;

    /// <summary>Before others share out what is left.</summary>
    public Priority Priority => Priority.Highest;

    [Inject]
    private BoxSpawner Boxes { get; set; } = null!;

    public override void Apply() => Boxes.Register(this);

    public IEnumerable<BoxDropWeight> Process(IEnumerable<BoxDropWeight> weights) =>
        weights.Empty(1, BoxDropType.GoldCoin, BoxDropType.GoldThreeCoins, BoxDropType.GoldBag, BoxDropType.GoldChest);
}

/// <summary>Bosses come in pairs.</summary>
[EffectConfig("bossesx2")]
public sealed class BossesX2 : Debuff, IAdditionalWaveProvider
{
    [Inject]
    private IAdditionalBossProvider Bosses { get; set; } = null!;

    [Inject]
    private AdditionalWaveRegistry Waves { get; set; } = null!;

    public override void Apply() => Waves.Register(this);

    /// <summary>Each second boss takes the next one of the timeline, with whom he shares all that happens around the fight.</summary>
    public IEnumerable<Wave> GetWaves(IStageCompoundConfig config, List<Wave> currentWaves)
    {
        foreach (SecondBossParameters second in Bosses.GetBossParameters())
        {
            if (currentWaves.Find(entry => entry.Playable is BossWaveBehaviour) is not { } wave)
            {
                yield break;
            }

            currentWaves.Remove(wave);
            WaveParameters boss = ((BossWaveBehaviour)wave.Playable).WaveParameters;
            yield return wave with { Playable = At(second.Offsets[0], boss) };
            yield return wave with
            {
                Playable = At(second.Offsets[1], boss with { Overrides = second.Change(boss.Overrides) }),
            };
        }

        BossWaveBehaviour At(Vector2 offset, WaveParameters boss) => new(config, boss)
        {
            PresetSpawnZone = ((PointSpawnZonesOptions)config.ProvideSpawnZoneOptions(boss.SpawnId)).MovedBy(offset),
        };
    }
}

/// <summary>Knows who comes along with the bosses of the run. Trials say it.</summary>
public interface IAdditionalBossProvider
{
    IReadOnlyList<SecondBossParameters> GetBossParameters();
}

/// <summary>The twin of a boss: as strong as he is, times these factors.</summary>
/// <param name="BossId">For whoever reads the tables.</param>
/// <param name="Offsets">How far from the place of one boss the two appear.</param>
public sealed record SecondBossParameters(
    string BossId, float HpMultiplier, float AttackMultiplier, float SpeedMultiplier, IReadOnlyList<Vector2> Offsets)
{
    internal EnemyOverrides Change(EnemyOverrides boss) => boss with
    {
        HpModifier = boss.HpModifier * HpMultiplier,
        AttackModifier = boss.AttackModifier * AttackMultiplier,
        SpeedModifier = boss.SpeedModifier * SpeedMultiplier,
    };
}

file static class BoxDropWeights
{
    /// <summary>Takes a share of some things out of the boxes; in their place there is nothing.</summary>
    public static List<BoxDropWeight> Empty(this IEnumerable<BoxDropWeight> weights, float share, params BoxDropType[] types)
    {
        List<BoxDropWeight> left = [];
        float nothing = 0;
        foreach (BoxDropWeight weight in weights)
        {
            float taken = weight.Type == BoxDropType.None ? weight.Weight : types.Contains(weight.Type) ? weight.Weight * share : 0;
            nothing += taken;
            if (weight.Type != BoxDropType.None)
            {
                left.Add(weight with { Weight = weight.Weight - taken });
            }
        }

        return [.. left, new BoxDropWeight(BoxDropType.None, nothing)];
    }
}
