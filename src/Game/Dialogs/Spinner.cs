/*
 * Opens and closes one window type; Show can be awaited until it has opened, Hide can't.
 */
using Brightloom.Framework.UI;

namespace Brightloom.Vantra.Dialogs;

/// <inheritdoc cref="ISpinner"/>
internal sealed class Spinner(IWindowBuilder windows, IOpenWindows openWindows) : ISpinner
{
    public Task Show() => windows.Open<SpinnerWindow>().WaitForOpened();

    public void Hide() => openWindows.Close<SpinnerWindow>();
}
