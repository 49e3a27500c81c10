namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>A skill at one of its levels, which count from 1: owned, or offered.</summary>
public readonly record struct Skill(SkillType Type, int Level)
{
    public bool IsMaxLevel => Level == Type.MaxLevel;

    public override string ToString() => $"{Type} {Level}";
}

/// <summary>
/// A kind of skill with the rules of the choice: when it may be offered and what it takes the place of. All there are
/// stand in <see cref="SkillTypes"/>; what they do in the arena is told by <see cref="ISkillTemplates"/>.
/// </summary>
public sealed class SkillType : IEquatable<SkillType>
{
    internal SkillType(string id, SkillFamily family, SkillType[]? evolvedFrom = null, SkillType? with = null)
    {
        Id = id;
        Family = family;
        EvolvedFrom = evolvedFrom ?? [];
        Recipe = with is null ? EvolvedFrom : [.. EvolvedFrom, with];
    }

    public string Id { get; }

    public SkillFamily Family { get; }

    /// <summary>Names it in statistics that list a whole run. An evolution has the letter of what it evolved from.</summary>
    public required string Letter { get; init; }

    /// <summary>What this is an evolution of; as long as it is owned, they are not offered again.</summary>
    public IReadOnlyList<SkillType> EvolvedFrom { get; }

    /// <summary>All an evolution needs: weapons and actives at their last level, which it replaces, and passives at any.</summary>
    public IReadOnlyList<SkillType> Recipe { get; }

    /// <summary>What is in a booster, if it is gold.</summary>
    public int? Gold { get; init; }

    public bool IsEvolution => EvolvedFrom.Count > 0;

    public bool IsWeapon => Family == SkillFamily.Weapon;

    public bool IsActive => Family is SkillFamily.Weapon or SkillFamily.Active;

    public bool IsPassive => Family == SkillFamily.Passive;

    public bool IsBooster => Family == SkillFamily.Booster;

    public int MaxLevel => IsEvolution || IsBooster ? 1 : 5;

    /// <summary>Whether this may be offered to somebody who doesn't own it yet.</summary>
    /// <param name="skillSlots">How many active and how many passive skills the offer lets the player have.</param>
    public bool CanBeChosen(IReadOnlyList<Skill> owned, int skillSlots)
    {
        if (IsBooster)
        {
            return owned.Count(skill => skill.IsMaxLevel && skill.Type.IsActive) >= skillSlots
                && owned.Count(skill => skill.IsMaxLevel && skill.Type.IsPassive) >= skillSlots;
        }

        if (IsEvolution)
        {
            return Recipe.All(part => owned.Any(skill => skill.Type == part && (part.IsPassive || skill.IsMaxLevel)));
        }

        return !owned.Any(skill => skill.Type.EvolvedFrom.Contains(this) || (IsWeapon && skill.Type.IsWeapon));
    }

    /// <summary>Which of the owned skills this takes the place of: its own last level, and what it evolved from.</summary>
    public IReadOnlyList<Skill> GetSkillsToRemove(IReadOnlyList<Skill> owned) =>
    [
        .. new[] { this }.Concat(Recipe.Where(part => part.IsActive)).SelectMany(type => owned.Where(skill => skill.Type == type).Take(1)),
    ];

    public static bool operator ==(SkillType? left, SkillType? right) => left?.Id == right?.Id;

    public static bool operator !=(SkillType? left, SkillType? right) => !(left == right);

    /// <summary>Two heaps of gold are of the same kind, however much is in them.</summary>
    public bool Equals(SkillType? other) => this == other;

    public override bool Equals(object? obj) => Equals(obj as SkillType);

    public override int GetHashCode() => Id.GetHashCode(StringComparison.Ordinal);

    public override string ToString() => Id;
}

public enum SkillFamily
{
    /// <summary>What the hero fights with; a run has one.</summary>
    Weapon,

    /// <summary>Fights on its own beside the weapon.</summary>
    Active,

    /// <summary>Makes the hero better.</summary>
    Passive,

    /// <summary>Gives something once.</summary>
    Booster,
}
