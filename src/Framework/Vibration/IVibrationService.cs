using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Vibration;

/// <summary>What makes a device vibrate. Mark the class with <see cref="VibrationServiceAttribute"/>.</summary>
public interface IVibrationService
{
    void Initialize();

    bool HapticSupported { get; }

    void Haptic(HapticTypes type, bool rumble);

    void TransientHaptic(float intensity, float sharpness, bool alsoRumble);

    void ContinuousHaptic(float intensity, float sharpness, float duration);

    void AdvancedHapticPattern(string pattern);

    void StopAllHaptics(bool alsoRumble);
}

/// <summary>On the <see cref="IVibrationService"/> of this build; the last one found is used.</summary>
public sealed class VibrationServiceAttribute : KeystaveAttribute;

/// <summary>For devices that can't vibrate, as those that the game runs on now, and for the suspended feature.</summary>
[VibrationService]
public sealed class DisabledVibrationService : IVibrationService
{
    public bool HapticSupported => false;

    public void Initialize()
    {
    }

    public void Haptic(HapticTypes type, bool rumble)
    {
    }

    public void TransientHaptic(float intensity, float sharpness, bool alsoRumble)
    {
    }

    public void ContinuousHaptic(float intensity, float sharpness, float duration)
    {
    }

    public void AdvancedHapticPattern(string pattern)
    {
    }

    public void StopAllHaptics(bool alsoRumble)
    {
    }
}

/// <summary>Finds what makes this device vibrate.</summary>
public sealed class VibrationLauncher(IVibration vibration, IInstanceProvider instances) : ModuleLauncher
{
    public override void Launch()
    {
        foreach ((_, Type type) in Types.AnnotatedWith<VibrationServiceAttribute>())
        {
            if (!type.IsAssignableTo(typeof(IVibrationService)))
            {
                throw new KeystaveException($"Wrong attribute usage! Type {type} must be convertible to {typeof(IVibrationService)}");
            }

            vibration.RegisterProvider(instances.GetInstance<IVibrationService>(type));
        }
    }
}

[Install]
public sealed class VibrationInstaller : ModuleInstaller<VibrationLauncher>
{
    public override void Install(IServicesRegistry services) => services.Add<IVibration>().ImplementedBy<Vibration>().AsSingleton();
}
