/*
 * Binds IAdvertiser to one shared NoAdvertiser, so whoever asks for it gets refusals.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Ads;

[Install]
internal sealed class AdvertisingInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IAdvertiser>().ImplementedBy<NoAdvertiser>().AsSingleton();
}
