using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Holds skills back until the player opens the episode that brings them. Whatever they play then, they keep them.</summary>
internal sealed class SkillBlockerByEpisode(
    ISkillBlacklistConfig config, ICurrentEpisodeProvider episodes, IStagesProgressionConfig stages) : ISkillBlocker
{
    public bool IsBlocked(SkillType type) => config.BlackList.Contains(type.Id) && !stages.AllStages()
        .Take(episodes.LastOpenedEpisode.Number)
        .Any(episode => config.UnlockOnEpisode.TryGetValue(episode.Id, out List<string>? released) && released.Contains(type.Id));
}
