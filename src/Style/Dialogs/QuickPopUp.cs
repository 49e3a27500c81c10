/*
 * Shows a text by opening a new QuickPopUpWindow for each call of Notify.
 */
using Brightloom.Framework.UI;

namespace Brightloom.Vantra.Dialogs;

/// <inheritdoc cref="IQuickPopUp"/>
internal sealed class QuickPopUp(IWindowBuilder windows) : IQuickPopUp
{
    public void Notify(string text) => windows.Open(new QuickPopUpWindow.Options(text));
}
