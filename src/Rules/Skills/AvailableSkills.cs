using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Skills;

/// <summary>The kinds of skills that may appear in this run; whoever offers some chooses among them.</summary>
public sealed class AvailableSkills(ISkillTemplates templates, ISkillBlocker blocker)
{
    /// <summary>Evaluated anew each time: progress may set skills free.</summary>
    public IReadOnlyList<SkillType> GetAll() =>
        [.. SkillTypes.All.Where(type => (type.IsBooster || templates.Has(type)) && !blocker.IsBlocked(type))];

    /// <summary>What a skill evolves with, to be shown beside it.</summary>
    public IEnumerable<SkillType> PartnersOf(SkillType type)
    {
        IReadOnlyList<SkillType> all = GetAll();
        return all.Where(evolution => evolution.Recipe.Contains(type))
            .SelectMany(evolution => evolution.Recipe)
            .Where(part => part != type && all.Contains(part));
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
