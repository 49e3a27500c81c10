using Keystave.Commands;
using Keystave.Injection;

namespace Keystave.Modules;

/// <summary>
/// The one class, marked with <see cref="InstallAttribute"/>, that starts an application without scenes of its own. An
/// application whose scenes start it needs none.
/// </summary>
public abstract class AppLauncher : IAppLauncher
{
    [Inject]
    protected IExecutor Executor { get; private set; } = null!;

    public abstract void Launch();
}
