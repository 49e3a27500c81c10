namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>The kinds of skills that may appear in this run; whoever offers some chooses among them.</summary>
public sealed class AvailableSkills(SkillTemplates templates, ISkillBlocker blocker)
{
    /// <summary>Evaluated anew each time: progress may set skills free.</summary>
    public IReadOnlyList<SkillType> GetAll() =>
        [.. SkillTypes.All.Where(type => (type.IsBooster || templates.Has(type)) && !blocker.IsBlocked(type))];

    /// <summary>The evolutions that a passive skill helps to make, to be shown beside it.</summary>
    public IEnumerable<SkillType> EvolutionsWith(SkillType passive) =>
        GetAll().Where(type => passive.IsPassive && type.Recipe.Contains(passive));

    /// <summary>The skills that a passive one helps to evolve.</summary>
    public IEnumerable<SkillType> PartnersOf(SkillType passive)
    {
        IReadOnlyList<SkillType> all = GetAll();
        return EvolutionsWith(passive).SelectMany(evolution => evolution.EvolvedFrom).Where(all.Contains);
    }
}
