using Brightloom.Framework.UI;
using Brightloom.Vantra.Look;

namespace Brightloom.Vantra.Dialogs;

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
