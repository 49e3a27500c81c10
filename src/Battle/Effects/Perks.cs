using Keystave.Injection;

namespace Brightloom.Vantra.Battle.Effects;

/// <summary>What the hero has learned for good, at work in this run.</summary>
public abstract class Perk : Buff
{
    /// <summary>The player has chosen it, and knows.</summary>
    public override bool IsHidden => true;

    /// <summary>How strong it is, as its text tells it; 0 for one that just is.</summary>
    public virtual int Amount => 0;
}

/// <summary>The hero learns something before the first enemy comes.</summary>
[EffectConfig("perk.001")]
public sealed class Foresight : Perk
{
    [Inject]
    private ForesightPerkProcessor Processor { get; set; } = null!;

    public override void Apply() => Processor.IsEnabled = true;
}

/// <summary>Once in the run, the player may have other cards to choose from.</summary>
[EffectConfig("perk.002")]
public sealed class Trickster : Perk
{
    [Inject]
    private RuntimeSkillSelectorConfig Offers { get; set; } = null!;

    public override void Apply() => Offers.CanRefresh = true;
}

/// <summary>The hero runs faster.</summary>
[EffectConfig("perk.003")]
public sealed class FleetFootPerk : Perk
{
    /// <summary>Of his usual speed, as a share.</summary>
    public float SpeedIncrease { get; set; }

    public override int Amount => (int)MathF.Round(SpeedIncrease * 100);

    [Inject]
    private World World { get; set; } = null!;

    public override void Apply() =>
        World.Systems.Get<SetModifierSystem>().Request(new StatChange(ModifierType.MoveSpeed, SpeedIncrease, Id));
}

/// <summary>Tea heals better, found or chosen.</summary>
[EffectConfig("perk.004")]
public sealed class HealingTouchPerk : Perk
{
    /// <summary>In percent of the hero's full health.</summary>
    public int HealingIncrease { get; set; }

    public override int Amount => HealingIncrease;

    [Inject]
    private HealBoosterValue Healing { get; set; } = null!;

    public override void Apply() => Healing.Addition += HealingIncrease;
}

/// <summary>Now and then an ordinary enemy leaves equipment.</summary>
[EffectConfig("perk.005")]
public sealed class GearGathererPerk : Perk
{
    /// <summary>So many leave nothing at the beginning.</summary>
    public int SkipCreepCount { get; set; }

    /// <summary>One of so many does.</summary>
    public int CreepCount { get; set; }

    [Inject]
    private RandomEquipmentSpawnResolver Equipment { get; set; } = null!;

    public override void Apply() => Equipment.Initialize(SkipCreepCount, CreepCount);
}

/// <summary>Lets the player choose a skill as soon as the fight has begun, if <see cref="Foresight"/> is at work.</summary>
public sealed class ForesightPerkProcessor(SkillsSelector selector, SkillsActivator activator) : IStageStartedListener
{
    public bool IsEnabled { get; set; }

    public async Task OnStageStarted()
    {
        if (IsEnabled && await selector.Select(level: 1) is { } skill)
        {
            Log.Info($"Perk.001 Selected skill: {skill.Type}, lvl.{skill.Level}");
            activator.Activate(skill);
        }
    }
}
