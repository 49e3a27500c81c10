/*
 * Registers Vibration as a singleton, so the service that the launcher registers reaches every
 * player of haptics.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Vibration;

[Install]
public sealed class VibrationInstaller : ModuleInstaller<VibrationLauncher>
{
    public override void Install(IServicesRegistry services) => services.Add<IVibration>().ImplementedBy<Vibration>().AsSingleton();
}
