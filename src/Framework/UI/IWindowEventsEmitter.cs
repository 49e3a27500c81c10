namespace Brightloom.Framework.UI;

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
