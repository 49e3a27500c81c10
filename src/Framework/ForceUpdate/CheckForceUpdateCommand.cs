using Keystave;
using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Framework.ForceUpdate;

/// <summary>Ends the launch of a version that is too old, with a window that leads to the store.</summary>
public sealed class CheckForceUpdateCommand : ExecutableCommand
{
    [Inject]
    private IForceUpdateChecker ForceUpdateChecker { get; set; } = null!;

    [Inject]
    private IVersionProvider Version { get; set; } = null!;

    [Inject]
    private UpdateNotice Notice { get; set; } = null!;

    protected override void ExecuteInternal()
    {
        if (!IsTooOld())
        {
            return;
        }

        // For good: nothing releases it.
        Retain();
        Notice.Show("info.forceUpdate");
    }

    private bool IsTooOld()
    {
        try
        {
            return ForceUpdateChecker.IsForceUpdatedNeeded(Version.FullVersion);
        }
        catch (Exception exception) when (exception is FormatException or ArgumentException or OverflowException)
        {
            // A slip in a remote configuration must not lock every player out.
            Log.Exception(exception, "The minimum version of the configuration \"force_update\" can't be read; the game goes on");
            return false;
        }
    }
}
