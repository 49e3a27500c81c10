using Brightloom.Vantra.Battle.Rules.Skills;

namespace Brightloom.Vantra.Meta.Progression;

[Install]
internal sealed class ProgressionInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<ICurrentEpisodeNumberProvider>().ImplementedBy<CurrentEpisodeNumberProvider>().AsSingleton();
        services.Add<IProgressionStatisticsHolder>().ImplementedBy<NoRunsCounted>().AsSingleton();
        services.Add<ISkillBlocker>().ImplementedBy<SkillBlockerByEpisode>().AsSingleton();
    }
}
