namespace Brightloom.Framework.UI;

/// <summary>
/// Opens windows. They are there when the call returns and come into view by themselves; await
/// <see cref="Window.WaitForClosed"/> for their end. See <see cref="IOpenWindowGetter"/> for one that is open.
/// </summary>
public interface IWindowBuilder
{
    TWindow Open<TWindow>()
        where TWindow : Window;

    TWindow Open<TWindow>(IWindowOptions<TWindow> options)
        where TWindow : Window;
}
