namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>A skill with the designs of all its levels.</summary>
public sealed record SkillTable(SkillType Type, IReadOnlyList<SkillDesign> Levels)
{
    /// <summary>Describes the first level in full and each other one by what it changes in the one before.</summary>
    public static SkillTable Of<T>(SkillType type, T first, params Func<T, T>[] changes)
        where T : SkillDesign
    {
        var levels = new List<SkillDesign> { first };
        foreach (Func<T, T> change in changes)
        {
            levels.Add(change((T)levels[^1]));
        }

        return levels.Count == type.MaxLevel
            ? new SkillTable(type, levels)
            : throw new ArgumentException($"{type} has {type.MaxLevel} levels, but {levels.Count} are described.", nameof(changes));
    }
}
