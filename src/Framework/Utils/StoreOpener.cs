using Brightloom.Engine.Frame;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.UI;
using Keystave.Injection;
using Keystave.Modules;
using Keystave;

namespace Brightloom.Framework.Utils;

/// <summary>Shows the player where the game is to be had: for an update, or for a rating.</summary>
public interface IStoreOpener
{
    void OpenPlatformStore();
}

/// <inheritdoc cref="IStoreOpener"/>
internal sealed class StoreOpener(Platform platform, IAppSettings settings, ILazyGetter<IUserConfirmationHandler> windows) : IStoreOpener
{
    public void OpenPlatformStore() => Open().Forget();

    private async Task Open()
    {
        StorePageSettings store = settings.Get<StorePageSettings>()
            ?? throw new KeystaveException("keystave.json needs a section \"store\" with Page and AppId.");
        var page = new Uri($"{store.Page}?id={Uri.EscapeDataString(store.AppId)}");
        if (!await platform.OpenWebPage(page))
        {
            await windows.Value.Ask(new ConfirmationWindowArgs
            {
                TitleKey = "info.noBrowser.header",
                BodyKey = "info.noBrowser.body",
                BodyArguments = [page],
            });
        }
    }
}

/// <summary>The section "store" of the build's settings.</summary>
[InstallWithId("store")]
public sealed class StorePageSettings : IAppSettingsSection
{
    /// <summary>Address of the store's page, without a query.</summary>
    public string Page { get; set; } = "";

    /// <summary>The name by which the store knows the game.</summary>
    public string AppId { get; set; } = "";
}
