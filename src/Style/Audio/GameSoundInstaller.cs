/*
 * Registers the sound table and the sound provider as singletons, so users of ISoundProvider share
 * one provider and table.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Audio;

[Install]
public sealed class GameSoundInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<SoundTable>().ImplementedBy<SoundTable>().AsSingleton();
        services.Add<ISoundProvider>().ImplementedBy<SoundProvider>().AsSingleton();
    }
}
