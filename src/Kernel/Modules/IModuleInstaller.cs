using Keystave.Injection;
using Keystave.Settings;

namespace Keystave.Modules;

/// <summary>
/// What a module tells the kernel about itself. Every class of a discoverable assembly that implements this is found and
/// created without being listed anywhere; derive from <see cref="ModuleInstaller"/>.
/// </summary>
public interface IModuleInstaller
{
    Priority Priority { get; }

    /// <summary>An <see cref="IModuleLauncher"/> to create and run once all services are bound, or null.</summary>
    Type? LauncherType { get; }

    void Prepare(IAppSettings settings);

    void Install(IServicesRegistry services);
}
