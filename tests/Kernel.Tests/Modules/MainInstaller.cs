/*
 * Forms the main test module, whose classes write to Journal.Current so that StartupTests can
 * check the order of the start. Install notes the speed from the settings, then either throws the
 * failure a test has set or binds its two services. Witness adds its own line for an installer
 * before that installer is prepared.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Tests.Modules;

public sealed class MainInstaller : ModuleInstaller<MainLauncher>
{
    public override void Install(IServicesRegistry services)
    {
        Journal.Current.Lines.Add($"prepared Main, speed {AppSettings.Get<MainSettings>()!.Speed}");
        // The line above is written even when the start fails, but the exception leaves before
        // this module has added a service.
        if (Journal.Current.Failure is { } failure)
        {
            throw failure;
        }

        services.Add<IInitializable, MainService>().ImplementedBy<MainService>().AsSingleton();
        services.Add<ITickable, TickingService>().ImplementedBy<TickingService>().AsSingleton();
    }
}

[InstallWithId("main")]
public sealed class MainSettings : IAppSettingsSection
{
    public int Speed { get; set; }
}

public sealed class MainLauncher : ModuleLauncher
{
    public override void Launch() => Journal.Current.Lines.Add("launched Main");
}

public sealed class MainService : IInitializable
{
    public Priority InitializationPriority => Priority.Simple;

    public void Initialize() => Journal.Current.Lines.Add("initialized");
}

[Install]
public sealed class Witness : TypedModulesInstallerProcessor<ModuleInstaller>
{
    protected override void ProcessInternal(ModuleInstaller typedInstaller)
    {
        // The prefix takes in this namespace and Extra below it, and keeps installers from
        // elsewhere out of the journal. ExtraInstaller is noted as "processed Extra".
        if (typedInstaller.GetType().Namespace!.StartsWith(GetType().Namespace!, StringComparison.Ordinal))
        {
            Journal.Current.Lines.Add("processed " + typedInstaller.GetType().Name.Replace("Installer", ""));
        }
    }
}
