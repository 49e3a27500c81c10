using System.Diagnostics.CodeAnalysis;

namespace Brightloom.Framework.UI;

/// <summary>
/// The windows from their opening until they begin to close, whether they are in sight or hidden by another. A type also
/// stands for what derives from it.
/// </summary>
public interface IOpenWindows
{
    /// <summary>It was built and will show now.</summary>
    event Action<Window>? WindowOpening;

    /// <summary>It is in full view; again when it comes back after another one hid it.</summary>
    event Action<Window>? WindowOpened;

    /// <summary>It isn't among the open ones any more, but still in sight.</summary>
    event Action<Window>? WindowClosing;

    /// <summary>It is gone.</summary>
    event Action<Window>? WindowClosed;

    /// <summary>As they are now, the oldest first.</summary>
    IReadOnlyList<Window> All { get; }

    bool IsAnyOpen { get; }

    bool IsOpen<T>()
        where T : Window;

    /// <summary>The oldest one.</summary>
    bool TryGet<T>([NotNullWhen(true)] out T? window)
        where T : Window;

    void Close<T>()
        where T : Window;

    void CloseAll();

    void CloseAllExcept<T>()
        where T : Window;
}
