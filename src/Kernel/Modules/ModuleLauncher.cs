/*
 * Launches at priority 0 unless a derived class overrides it.
 */
namespace Keystave.Modules;

/// <inheritdoc cref="IModuleLauncher"/>
public abstract class ModuleLauncher : IModuleLauncher
{
    public virtual Priority Priority => Priority.Simple;

    public abstract void Launch();
}
