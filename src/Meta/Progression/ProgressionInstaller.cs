/*
 * Registers the services that link progression to the running stage, and decides which skills a
 * player's progress still holds back. Install binds each contract to one shared instance, and
 * SkillBlockerByEpisode answers afresh from the configs and the last opened episode whenever it is
 * asked.
 */
using Brightloom.Vantra.Battle.Rules.Run;
using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Vantra.Meta.Progression;

[Install]
internal sealed class ProgressionInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<ICurrentEpisodeNumberProvider>().ImplementedBy<CurrentEpisodeNumberProvider>().AsSingleton();
        // All five contracts go into one registration, so the instance the stage calls is the one
        // whose events others subscribe to.
        services.Add(
            typeof(IProgressionEventsEmitter),
            typeof(IStageStartedListener),
            typeof(IPlayerDeathProcessor),
            typeof(IStageEndPreProcessor),
            typeof(IStageEndPostProcessor)).ImplementedBy<ProgressionEventsEmitter>().AsSingleton();
        services.Add<IPlayerStatsGetter>().ImplementedBy<PlayerStatsGetter>().AsSingleton();
        services.Add<IEpisodeStatisticsProvider, IEpisodeStatisticsRegistry>().ImplementedBy<EpisodeStatisticsProvider>().AsSingleton();
        services.Add<ChestEpisodeTime>().ImplementedBy<ChestEpisodeTime>().AsSingleton();
        services.Add<ISkillBlocker>().ImplementedBy<SkillBlockerByEpisode>().AsSingleton();
    }
}

/// <summary>Holds skills back until the player opens the episode that brings them. Whatever they play then, they keep them.</summary>
internal sealed class SkillBlockerByEpisode(
    ISkillBlacklistConfig config, ICurrentEpisodeProvider episodes, IStagesProgressionConfig stages) : ISkillBlocker
{
    /// <summary>
    /// Only blacklisted skills can be blocked. With episode 3 opened last, the lists of episodes 1
    /// to 3 are searched; a blacklisted skill that none of them names stays blocked.
    /// </summary>
    public bool IsBlocked(SkillType type) => config.BlackList.Contains(type.Id) && !stages.AllStages()
        .Take(episodes.LastOpenedEpisode.Number)
        .Any(episode => config.UnlockOnEpisode.TryGetValue(episode.Id, out List<string>? released) && released.Contains(type.Id));
}
