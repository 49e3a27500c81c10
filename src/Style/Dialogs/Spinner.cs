using Brightloom.Framework.UI;

namespace Brightloom.Vantra.Dialogs;

/// <inheritdoc cref="ISpinner"/>
internal sealed class Spinner(IWindowBuilder windows, IWindowCloser closer) : ISpinner
{
    public Task Show() => windows.Open<SpinnerWindow>().WaitForOpened();

    public void Hide() => closer.CloseWindow<SpinnerWindow>();
}
