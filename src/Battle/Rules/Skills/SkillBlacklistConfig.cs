/*
 * Holds the blacklist in settable collections, empty by default, and hands the same objects out
 * through ISkillBlacklistConfig under read-only types.
 */
using Keystave.Configuration;

namespace Brightloom.Vantra.Battle.Rules.Skills;

public sealed class SkillBlacklistConfig : ConfigFile, ISkillBlacklistConfig
{
    public List<string> BlackList { get; set; } = [];

    public Dictionary<string, List<string>> UnlockOnEpisode { get; set; } = [];

    IReadOnlyList<string> ISkillBlacklistConfig.BlackList => BlackList;

    IReadOnlyDictionary<string, List<string>> ISkillBlacklistConfig.UnlockOnEpisode => UnlockOnEpisode;
}
