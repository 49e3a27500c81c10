using Brightloom.Vantra.Battle.Rules.GradeSkills;

namespace Brightloom.Vantra.Meta.Equipment.GradeSkills;

/// <summary>What one grade adds to an item: a bonus to what the hero is, or something that happens in the fight.</summary>
/// <param name="Grade">From this one on the item has it.</param>
public sealed record GradeSkillDescriptor(EquipmentGrade Grade)
{
    public PlayerStatsModifier? Passive { get; init; }

    public GradeSkill? Active { get; init; }

    /// <summary>From epic on something else takes the place of the active skill.</summary>
    public bool SkipOnHigherGrade { get; init; }

    /// <summary>The item has got so far that this doesn't work any more.</summary>
    public bool IsReplacedIn(EquipmentGrade grade) => SkipOnHigherGrade && grade.IsEpicAndHigher();
}

/// <param name="Value">Per cent.</param>
public readonly record struct PlayerStatsModifier(PlayerStatsType Type, int Value);

/// <summary>What all grades add to the items of one model. Those of all models stand in <see cref="GradeSkillBook"/>.</summary>
/// <param name="Model">See <see cref="EquipmentExtensions.GetTypeAndSet"/>.</param>
/// <param name="Grades">From the lowest to the highest.</param>
public sealed record GradeSkillsDescriptor(string Model, IReadOnlyList<GradeSkillDescriptor> Grades)
{
    public IEnumerable<PlayerStatsModifier> GetModifiersForGrade(EquipmentGrade grade) =>
        UpTo(grade).Select(entry => entry.Passive).OfType<PlayerStatsModifier>();

    public IEnumerable<GradeSkill> GetActiveSkillsForGrade(EquipmentGrade grade) =>
        UpTo(grade).Where(entry => !entry.IsReplacedIn(grade)).Select(entry => entry.Active).OfType<GradeSkill>();

    public bool HasSkillFor(EquipmentGrade grade) => Grades.Any(entry => entry.Grade == grade);

    /// <summary>In the player's language.</summary>
    public string GetDescriptionFor(EquipmentGrade grade) => Grades.First(entry => entry.Grade == grade).Passive is { } bonus
        ? Localize.Key("equipment.bonus", bonus.Type.Name(), bonus.Value)
        : Localize.Key($"gradeskill_{grade.Shortcut()}.{Model}");

    private IEnumerable<GradeSkillDescriptor> UpTo(EquipmentGrade grade) => Grades.TakeWhile(entry => entry.Grade <= grade);
}
