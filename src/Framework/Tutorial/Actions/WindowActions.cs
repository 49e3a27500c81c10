using Brightloom.Framework.UI;
using Keystave.Injection;

namespace Brightloom.Framework.Tutorial.Actions;

/// <summary>Opens a window.</summary>
/// <param name="open">Opens it.</param>
/// <param name="manualClose">The tutorial goes on at once; a later action closes the window. Otherwise it waits until the player has.</param>
/// <param name="orderFirst">It lies below all windows that are open.</param>
public sealed class ShowWindowTutorialAction<TWindow>(Func<IWindowBuilder, TWindow> open, bool manualClose, bool orderFirst) : ScriptableTutorialAction
    where TWindow : Window
{
    private TWindow? window;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    protected override Task ExecuteInternal()
    {
        window = open(Windows);
        if (orderFirst)
        {
            window.Object.Index = 0;
        }

        return manualClose ? Task.CompletedTask : window.WaitForClosing();
    }

    protected override void OnCanceled() => window?.Close();
}

/// <summary>Closes a window if it is open.</summary>
public sealed class CloseWindowTutorialAction<TWindow> : ScriptableTutorialAction
    where TWindow : Window
{
    [Inject]
    private IWindowCloser Windows { get; set; } = null!;

    protected override Task ExecuteInternal()
    {
        Windows.CloseWindow<TWindow>();
        return Task.CompletedTask;
    }
}

/// <summary>A moment in the life of every window, see <see cref="IWindowEventsEmitter"/>.</summary>
public enum WindowMoment
{
    Opening,
    Opened,
    Closing,
}

/// <summary>Waits until a window of this type comes to a moment of its life.</summary>
/// <param name="found">Gets the window.</param>
public sealed class WaitForWindowAction<TWindow>(WindowMoment moment, Action<TWindow>? found = null) : ScriptableTutorialAction
    where TWindow : Window
{
    [Inject]
    private IWindowEventsEmitter Events { get; set; } = null!;

    protected override Task ExecuteInternal()
    {
        switch (moment)
        {
            case WindowMoment.Opening:
                Events.WindowOpening += OnWindow;
                break;
            case WindowMoment.Opened:
                Events.WindowOpened += OnWindow;
                break;
            default:
                Events.WindowClosing += OnWindow;
                break;
        }

        return Released;
    }

    protected override void OnStepEnd()
    {
        Events.WindowOpening -= OnWindow;
        Events.WindowOpened -= OnWindow;
        Events.WindowClosing -= OnWindow;
    }

    private void OnWindow(Window window)
    {
        if (window is TWindow wanted && !Released.IsCompleted)
        {
            found?.Invoke(wanted);
            Release();
        }
    }
}

/// <summary>Waits until a window begins to close, if one of this type is open.</summary>
public sealed class WaitForOpenedWindowCloseAction<TWindow> : ScriptableTutorialAction
    where TWindow : Window
{
    [Inject]
    private IOpenWindowGetter Windows { get; set; } = null!;

    protected override Task ExecuteInternal() => Windows.TryGet(out TWindow? window) ? window.WaitForClosing() : Task.CompletedTask;
}
