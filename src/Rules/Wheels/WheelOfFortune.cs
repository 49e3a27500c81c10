using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using Brightloom.Framework.Utils.Random;
using Keystave.Configuration;
using Keystave.Modules;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Battle.Rules.Wheels;

/// <summary>
/// What is in a skill box: more of the skills that the hero has, and the evolutions that he has earned. When nothing is left
/// to learn, it holds boosters.
/// </summary>
public sealed class WheelOfFortune(
    IWheelOfFortuneConfig config,
    AvailableSkills available,
    RuntimeSkillSelectorConfig rules,
    PlayerSkills owned,
    SkillsActivator activator,
    PlayerGold gold,
    IReadOnlyList<IWheelOfFortuneModeProcessor> modes,
    IStageSelector stages,
    BattleRandom random,
    WheelTurns turns) : Wheel(turns)
{
    private Rng rng;

    public override string Name => "skill-box";

    private IWheelOfFortuneModeProcessor Mode => modes
        .OrderByDescending(mode => mode.Priority)
        .First(mode => mode.CanProcess(stages.Stage?.Mode ?? BattleMode.Default));

    protected internal override bool TryGetOptions([MaybeNullWhen(false)] out Selection selection)
    {
        rng = random.Next();
        List<Skill> candidates = FindCandidates();
        if (candidates.Count == 0)
        {
            IReadOnlyList<SkillType> boosters = Mode.GetBoosters();
            candidates = [.. Enumerable.Range(0, boosters.Count > 0 ? config.TotalItemsOnWheelCount : 0).Select(_ => new Skill(rng.Pick(boosters), 1))];
        }

        var variants = new WeightedMap<SpinVariant>(
            random.NextSource(),
            config.Variants.Where(variant => variant.NumberOfSelections <= candidates.Count).Select(variant => (variant, variant.Weight)));
        if (variants.Get() is not { } spin)
        {
            Log.Error($"Only {candidates.Count} skills can be selected in wheel of fortune, but no config variant is good for this.");
            selection = null;
            return false;
        }

        List<Skill> won = Win(candidates, spin.NumberOfSelections);
        List<Skill> others = candidates.FindAll(skill => !skill.Type.IsEvolution || !won.Contains(skill));
        List<(Skill Skill, int Win)> items = [.. won.Select((skill, win) => (skill, win))];
        while (items.Count < config.TotalItemsOnWheelCount)
        {
            items.Add((rng.Pick(others.Count > 0 ? others : won), -1));
        }

        rng.Shuffle(CollectionsMarshal.AsSpan(items));
        selection = new Selection(
            [.. items.Select(item => item.Skill)],
            [.. won.Select((_, win) => items.FindIndex(item => item.Win == win))],
            Mode.GetGold(spin));
        return true;
    }

    /// <summary>Of several levels of a skill only the highest acts; boosters act each time.</summary>
    protected internal override void Apply(Selection selection)
    {
        gold.Add(selection.GoldValue);
        foreach (Skill skill in selection.SelectedItems)
        {
            if (skill.Type.IsBooster || !selection.SelectedItems.Any(other => other.Type == skill.Type && other.Level > skill.Level))
            {
                Safely.Run(() => activator.Activate(skill, fromWheelOfFortune: true), $"Winning {skill}");
            }
        }
    }

    /// <summary>All levels that the hero still lacks of what he has, and the evolutions that he may take.</summary>
    private List<Skill> FindCandidates()
    {
        List<Skill> candidates = [];
        foreach (SkillType type in available.GetAll().Where(type => !type.IsBooster && rules.IsAllowed(type)))
        {
            int level = owned.LevelOf(type);
            if (level > 0 || (type.IsEvolution && type.CanBeChosen(owned.Owned, rules.SkillSlots)))
            {
                candidates.AddRange(Enumerable.Range(level + 1, type.MaxLevel - level).Select(next => new Skill(type, next)));
            }
        }

        // What one evolution uses up can't become another one in the same turn.
        rng.Shuffle(CollectionsMarshal.AsSpan(candidates));
        HashSet<SkillType> used = [];
        return candidates.FindAll(skill => skill.Type.Recipe.Where(part => part.IsActive).All(used.Add));
    }

    /// <summary>Evolutions win first; then skills by chance, each the level after the last one that has won.</summary>
    private List<Skill> Win(List<Skill> candidates, int wins)
    {
        List<Skill> won = [.. candidates.Where(skill => skill.Type.IsEvolution).Take(wins)];
        while (won.Count < wins)
        {
            SkillType type = rng.Pick(candidates).Type;
            int level = type.IsBooster ? 0 : Math.Max(owned.LevelOf(type), won.FindLast(skill => skill.Type == type).Level);
            if (level < type.MaxLevel)
            {
                won.Add(new Skill(type, level + 1));
            }
        }

        return won;
    }
}

[Config("wheel_of_fortune", typeof(WheelOfFortuneConfig))]
public interface IWheelOfFortuneConfig
{
    int TotalItemsOnWheelCount { get; }

    IReadOnlyList<SpinVariant> Variants { get; }
}

public sealed class WheelOfFortuneConfig : ConfigFile, IWheelOfFortuneConfig
{
    public int TotalItemsOnWheelCount { get; set; }

    public List<SpinVariant> Variants { get; set; } = [];

    IReadOnlyList<SpinVariant> IWheelOfFortuneConfig.Variants => Variants;
}

/// <summary>How much one turn lets the hero win; the greater the weight, the more often.</summary>
public sealed record SpinVariant(
    [property: JsonProperty("numberOfSelections")] int NumberOfSelections,
    [property: JsonProperty("weight")] int Weight,
    [property: JsonProperty("gold")] MinMaxValue Gold = default);

public readonly record struct MinMaxValue([property: JsonProperty("min")] int Min, [property: JsonProperty("max")] int Max);

[Config("wheel_of_fortune_boosters", typeof(WheelOfFortuneBoostersConfig))]
public interface IWheelOfFortuneBoostersConfig
{
    /// <summary>Sets of boosters; a turn uses one of them.</summary>
    IReadOnlyList<IReadOnlyList<SkillType>> Variants { get; }
}

public sealed class WheelOfFortuneBoostersConfig : ConfigFile, IWheelOfFortuneBoostersConfig
{
    public List<List<BoosterConfig>> Variants { get; set; } = [];

    IReadOnlyList<IReadOnlyList<SkillType>> IWheelOfFortuneBoostersConfig.Variants =>
        [.. Variants.Select(set => set.Select(booster => booster.Create()).OfType<SkillType>().ToArray())];
}

/// <summary>Every service bound to this may say what the wheel gives besides skills; the one of the highest priority decides.</summary>
public interface IWheelOfFortuneModeProcessor
{
    Priority Priority { get; }

    bool CanProcess(BattleMode mode);

    int GetGold(SpinVariant spinVariant);

    /// <summary>What lies on the wheel when nothing is left to learn.</summary>
    IReadOnlyList<SkillType> GetBoosters();
}

/// <summary>For all runs that have no rules of their own.</summary>
public sealed class DefaultWheelOfFortuneModeProcessor(IWheelOfFortuneBoostersConfig boosters, BattleRandom random) : IWheelOfFortuneModeProcessor
{
    public Priority Priority => Priority.Low;

    public bool CanProcess(BattleMode mode) => true;

    /// <summary>In tens.</summary>
    public int GetGold(SpinVariant spinVariant) => random.Next().NextInt(spinVariant.Gold.Min, spinVariant.Gold.Max + 1) / 10 * 10;

    public IReadOnlyList<SkillType> GetBoosters() => random.Next().Pick(boosters.Variants);
}
