/*
 * Applies the launcher's options in their order, and does nothing when there are none.
 */
using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Framework.LauncherOptions;

/// <summary>Lets the launcher's choices take effect.</summary>
public sealed class ProcessLauncherOptionsCommand(ILauncherOptionsHolder options, IInjector injector) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        foreach (LauncherOption option in options.GetOptions())
        {
            // Apply may use injected members, so they are filled first.
            injector.InjectTo(option);
            option.Apply();
        }
    }
}
