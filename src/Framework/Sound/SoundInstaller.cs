/*
 * Registers the sound classes as singletons, several of them under more than one interface so that
 * callers see only the side they need.
 */
using Brightloom.Framework.Sound.Mixing;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Sound;

[Install]
public sealed class SoundInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add(typeof(ISound), typeof(ISoundPlayback), typeof(ISoundMute), typeof(ISoundParameterApplier))
            .ImplementedBy<Sound>().AsSingleton();
        services.Add<ISoundLoader, ISoundLoaderRegistry>().ImplementedBy<SoundLoader>().AsSingleton();
        // One instance serves both interfaces, so the service registered through one is found
        // through the other.
        services.Add<ISoundServiceProvider, ISoundServiceRegistry>().ImplementedBy<SoundServiceProvider>().AsSingleton();
        services.Add<SoundListener>().ImplementedBy<SoundListener>().AsSingleton();
        services.Add<SoundMix>().ImplementedBy<SoundMix>().AsSingleton();
    }
}
