/*
 * Registers one SkipTillEpisodeSaveProcessor for the container's lifetime as a processor of loaded
 * save components.
 */
using Keystave.Saves;

namespace Brightloom.Vantra.Tools.Saves;

[Install]
internal sealed class SaveToolsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ISaveComponentsProcessor>().ImplementedBy<SkipTillEpisodeSaveProcessor>().AsSingleton();
}
