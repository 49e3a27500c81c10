using Brightloom.Engine.Frame;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.UI;
using Brightloom.Framework.Utils;
using Keystave.Commands;
using Keystave.Injection;
using Keystave;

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

/// <summary>For a game that is too old to go on: leads the player to the store, as often as they like, or lets them leave.</summary>
public sealed class UpdateNotice(ILazyGetter<IUserConfirmationHandler> windows, IStoreOpener store, AppLife app)
{
    /// <param name="textKey">The title and the text stand under this key with ".header" and ".body".</param>
    public void Show(string textKey) => windows.Value.Ask(new ConfirmationWindowArgs
    {
        TitleKey = textKey + ".header",
        BodyKey = textKey + ".body",
        AllowNo = true,
        YesKey = "button.update",
        NoKey = "button.leave",
        DoNotCloseAfterSelect = true,
        OnOk = store.OpenPlatformStore,
        OnCancel = app.Close,
    }).Forget();
}
