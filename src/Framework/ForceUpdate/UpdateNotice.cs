using Brightloom.Engine.Frame;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.UI;
using Brightloom.Framework.Utils.Store;
using Keystave.Injection;

namespace Brightloom.Framework.ForceUpdate;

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
