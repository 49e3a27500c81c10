/*
 * Turns a save notice into a confirmation window, building the header and body keys from the
 * notice's text key. When the notice ends the game, OK closes the app and the window stays up
 * after the choice; otherwise OK has no action of its own.
 */
using Brightloom.Engine.Tasks;
using Keystave.Saves;

namespace Brightloom.Vantra.Saves;

/// <summary>Tells the player in a window what happened to their save.</summary>
public sealed class SaveNotifier(ILazyGetter<IUserConfirmationHandler> windows, AppLife app) : ISaveNoticeListener
{
    public void OnNotice(SaveNotice notice) => windows.Value.Ask(new ConfirmationWindowArgs
    {
        TitleKey = notice.TextKey + ".header",
        BodyKey = notice.TextKey + ".body",
        OutlivesScene = true,
        DoNotCloseAfterSelect = notice.EndsTheGame,
        OnOk = notice.EndsTheGame ? app.Close : null,
    }).Forget();
}
