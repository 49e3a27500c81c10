using System.Diagnostics.CodeAnalysis;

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

/// <summary>Closes windows by their type, which also stands for what derives from it.</summary>
public interface IWindowCloser
{
    void CloseWindow<T>()
        where T : Window;

    void CloseAllWindows();

    void CloseAllExcept<T>()
        where T : Window;
}

/// <summary>Finds one open window by its type; <see cref="IOpenWindowsGetter"/> gives the list of all.</summary>
public interface IOpenWindowGetter
{
    /// <summary>The oldest one.</summary>
    bool TryGet<T>([NotNullWhen(true)] out T? window)
        where T : Window;
}

/// <summary>Gives the list of all open windows, for those who go through them; one alone is found by <see cref="IOpenWindowGetter"/>.</summary>
public interface IOpenWindowsGetter
{
    /// <summary>As they are now, the oldest first.</summary>
    IReadOnlyList<Window> CurrentWindows { get; }
}

/// <summary>Knows whether windows are open: from their opening until they begin to close, in sight or hidden by another.</summary>
public interface ICurrentWindowsChecker
{
    /// <summary>A type also stands for what derives from it.</summary>
    bool IsOpened<T>()
        where T : Window;

    bool IsAnyOpened();
}

/// <summary>Tells of every window; those who hold the window itself listen to its own events.</summary>
public interface IWindowEventsEmitter
{
    /// <summary>It was built and will show now.</summary>
    event Action<Window>? WindowOpening;

    /// <summary>It is in full view; again when it comes back after another one hid it.</summary>
    event Action<Window>? WindowOpened;

    /// <summary>It isn't among the open ones any more, but still in sight.</summary>
    event Action<Window>? WindowClosing;

    /// <summary>It is gone.</summary>
    event Action<Window>? WindowClosed;
}
