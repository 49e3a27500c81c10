/*
 * Opens and closes the SpinnerWindow by its type, so Show and Hide share no reference to it. The
 * task from Show ends once the window has opened, not when it is hidden.
 */
using Brightloom.Framework.UI;
using Brightloom.Vantra.Style.Look;

namespace Brightloom.Vantra.Style.Dialogs;

/// <inheritdoc cref="ISpinner"/>
internal sealed class Spinner(IWindowBuilder windows, IWindowCloser closer) : ISpinner
{
    public Task Show() => windows.Open<SpinnerWindow>().WaitForOpened();

    public void Hide() => closer.CloseWindow<SpinnerWindow>();
}

internal sealed class SpinnerWindow : Window
{
    protected override Element Build() => new YarnBall(220);
}
