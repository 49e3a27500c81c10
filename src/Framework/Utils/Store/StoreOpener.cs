/*
 * Opens the store's web page for this game, at an address put together from the build's settings.
 */
using Brightloom.Engine.Frame;
using Keystave;
using Keystave.Modules;

namespace Brightloom.Framework.Utils.Store;

/// <inheritdoc cref="IStoreOpener"/>
internal sealed class StoreOpener(Platform platform, IAppSettings settings) : IStoreOpener
{
    public void OpenPlatformStore()
    {
        StorePageSettings store = settings.Get<StorePageSettings>()
            ?? throw new KeystaveException("keystave.json needs a section \"store\" with Page and AppId.");
        // Escaping keeps the id one query value: "a&b" is sent as a%26b.
        platform.OpenWebPage(new Uri($"{store.Page}?id={Uri.EscapeDataString(store.AppId)}"));
    }
}
