/*
 * Creates each type marked with VibrationServiceAttribute and hands it to IVibration, where each
 * registration replaces the one before.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Vibration;

/// <summary>Finds what makes this device vibrate.</summary>
public sealed class VibrationLauncher(IVibration vibration, IInstanceProvider instances) : ModuleLauncher
{
    public override void Launch()
    {
        foreach ((_, Type type) in Types.AnnotatedWith<VibrationServiceAttribute>())
        {
            // Checked before an instance is made, so a misplaced attribute fails with the name of
            // its type.
            if (!type.IsAssignableTo(typeof(IVibrationService)))
            {
                throw new KeystaveException($"Wrong attribute usage! Type {type} must be convertible to {typeof(IVibrationService)}");
            }

            vibration.RegisterProvider(instances.GetInstance<IVibrationService>(type));
        }
    }
}
