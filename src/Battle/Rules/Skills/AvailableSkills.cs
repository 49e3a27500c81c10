using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>The kinds of skills that may appear in this run; whoever offers some chooses among them.</summary>
public sealed class AvailableSkills(ISkillTemplates templates, ISkillBlocker blocker)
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

/// <summary>Holds back skills that the player can't meet yet.</summary>
public interface ISkillBlocker
{
    bool IsBlocked(SkillType type);
}

[Config("skills_blacklist", typeof(SkillBlacklistConfig))]
public interface ISkillBlacklistConfig
{
    /// <summary>Ids of the skills that are held back.</summary>
    IReadOnlyList<string> BlackList { get; }

    /// <summary>Ids that an episode, named by its id, takes off the list when the player opens it.</summary>
    IReadOnlyDictionary<string, List<string>> UnlockOnEpisode { get; }
}

public sealed class SkillBlacklistConfig : ConfigFile, ISkillBlacklistConfig
{
    public List<string> BlackList { get; set; } = [];

    public Dictionary<string, List<string>> UnlockOnEpisode { get; set; } = [];

    IReadOnlyList<string> ISkillBlacklistConfig.BlackList => BlackList;

    IReadOnlyDictionary<string, List<string>> ISkillBlacklistConfig.UnlockOnEpisode => UnlockOnEpisode;
}
