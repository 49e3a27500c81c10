using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Skills;

[Config("skills_blacklist", typeof(SkillBlacklistConfig))]
public interface ISkillBlacklistConfig
{
    /// <summary>Ids of the skills that are held back.</summary>
    IReadOnlyList<string> BlackList { get; }

    /// <summary>Ids that an episode, named by its id, takes off the list when the player opens it.</summary>
    IReadOnlyDictionary<string, List<string>> UnlockOnEpisode { get; }
}
