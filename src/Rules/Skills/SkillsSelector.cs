using System.Runtime.InteropServices;
using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>Draws the cards from which the player chooses the next skill.</summary>
public sealed class SkillsSelector(
    AvailableSkills available, PlayerSkills skills, RuntimeSkillSelectorConfig rules, ISkillsSelectorHandler handler, BattleRandom random)
{
    private const int Cards = 3;

    private Rng rng;

    /// <returns>Null if nothing is left to offer, or nothing was chosen.</returns>
    public Task<Skill?> Select(int level)
    {
        rng = random.Next();
        List<Skill> candidates = FindCandidates();
        IReadOnlyList<Skill> offer = Draw(candidates, level, seen: []);
        return offer.Count > 0 ? handler.SelectSkill(offer, Draw(candidates, level, seen: offer)) : Task.FromResult<Skill?>(null);
    }

    /// <summary>The next level of what is owned, and the first of all that may be learnt.</summary>
    private List<Skill> FindCandidates() =>
    [
        .. available.GetAll()
            .Where(type => !type.IsBooster && rules.IsAllowed(type))
            .Select(type => new Skill(type, skills.LevelOf(type) + 1))
            .Where(skill => IsOwned(skill) ? skill.Level <= skill.Type.MaxLevel : skill.Type.CanBeChosen(skills.Owned, rules.SkillSlots)),
    ];

    /// <param name="seen">Come again only where there are no others.</param>
    private List<Skill> Draw(List<Skill> candidates, int level, IReadOnlyList<Skill> seen)
    {
        rng.Shuffle(CollectionsMarshal.AsSpan(candidates));
        List<Skill> choice = [.. candidates.OrderBy(seen.Contains)];
        if (skills.Owned.Count(skill => skill.Type.IsActive) >= rules.SkillSlots)
        {
            choice = choice.FindAll(skill => skill.Type.IsPassive || skill.Type.IsEvolution || IsOwned(skill));
        }

        if (skills.Owned.Count(skill => skill.Type.IsPassive) >= rules.SkillSlots)
        {
            choice = choice.FindAll(skill => skill.Type.IsActive || IsOwned(skill));
        }

        if (level <= rules.ProposeOnlyActiveUntil && choice.Exists(skill => skill.Type.IsActive))
        {
            return [.. choice.Where(skill => skill.Type.IsActive).Take(Cards)];
        }

        if (choice.Count == 0)
        {
            choice = [.. rules.Boosters.Select(type => new Skill(type, 1))];
        }

        List<Skill> cards = [];
        for (int sure = level == RuntimeSkillSelectorConfig.ProposeTwoActiveLevel ? 2 : 1; sure > 0; sure--)
        {
            int active = choice.FindIndex(skill => skill.Type.IsActive);
            if (active >= 0)
            {
                cards.Add(choice[active]);
                choice.RemoveAt(active);
            }
        }

        cards.AddRange(choice.Take(Cards - cards.Count));
        rng.Shuffle(CollectionsMarshal.AsSpan(cards));
        return cards;
    }

    private static bool IsOwned(Skill next) => next.Level > 1;
}

/// <summary>The rules of this run's offers. A mode, the tutorial or a perk may change them; the next run begins with the usual ones.</summary>
public sealed class RuntimeSkillSelectorConfig(IBoostersSkillSelectorConfig boosters, PlayerSkills owned)
{
    /// <summary>At this level two cards are sure to be active skills; later it is one.</summary>
    public const int ProposeTwoActiveLevel = 4;

    /// <summary>Ids of the only skills that are offered; null for all.</summary>
    public IReadOnlyCollection<string>? AllowedSkills { get; set; }

    /// <summary>How many active and how many passive skills the hero can have.</summary>
    public int SkillSlots { get; set; } = 6;

    /// <summary>Up to this level the hero learns to fight before anything else.</summary>
    public int ProposeOnlyActiveUntil { get; set; } = 3;

    /// <summary>What is offered when no skill is left.</summary>
    public IReadOnlyList<SkillType> Boosters { get; set; } = boosters.Boosters;

    /// <summary>Once, the player may have other cards instead.</summary>
    public bool CanRefresh { get; set; }

    /// <summary>In a run without gold, more of it helps only who makes something else of it.</summary>
    public bool HasGold { get; set; } = true;

    public bool IsAllowed(SkillType type) =>
        (AllowedSkills?.Contains(type.Id) ?? true)
        && (HasGold || type != SkillTypes.IncreaseGoldIncome || owned.LevelOf(SkillTypes.Molotov) > 0);
}

/// <summary>Lets somebody choose one of several skills.</summary>
public interface ISkillsSelectorHandler
{
    /// <param name="alternative">Other cards, for those who may ask for them.</param>
    /// <returns>Null if nothing was chosen.</returns>
    Task<Skill?> SelectSkill(IReadOnlyList<Skill> offer, IReadOnlyList<Skill> alternative);
}

/// <summary>With each new level the hero learns something.</summary>
public sealed class SelectSkillLevelUpProcessor(SkillsSelector selector, SkillsActivator activator) : ILevelUpdatedProcessor
{
    public Priority Priority => Priority.Simple;

    public async Task OnLevelUp(int level)
    {
        if (await selector.Select(level) is { } skill)
        {
            Log.Info($"Selected skill: {skill.Type}, lvl.{skill.Level}");
            activator.Activate(skill);
        }
    }
}
