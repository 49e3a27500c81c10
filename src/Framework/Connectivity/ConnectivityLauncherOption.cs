/*
 * Passes the launcher's connectivity checkbox on to the checker's debug switch.
 */
using Brightloom.Framework.LauncherOptions;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Connectivity;

/// <summary>Off, the game believes that there is no connection.</summary>
[Install]
public sealed class ConnectivityLauncherOption : LauncherOption<LauncherCheckboxItem>
{
    [Inject]
    private IConnectivityDebug Debug { get; set; } = null!;

    protected override LauncherCheckboxItem CreateItem() => new() { Id = "connectivity", Description = "Connectivity", Value = true };

    protected override void Apply(LauncherCheckboxItem chosen)
    {
        // Only an unticked box acts: the checker starts unforced, so the default of true needs no
        // call, and it doesn't lift an earlier force either.
        if (!chosen.Value)
        {
            Debug.ForceDisableConnectivity();
        }
    }
}
