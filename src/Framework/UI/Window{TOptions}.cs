namespace Brightloom.Framework.UI;

/// <summary>
/// A window that is told something when it opens. Keep its options inside of it:
/// <c>public sealed record Options(int Episode) : IWindowOptions&lt;EpisodeWindow&gt;;</c>
/// </summary>
public abstract class Window<TOptions> : Window
{
    private object? options;

    protected TOptions WindowOptions => (TOptions)(options
        ?? throw new InvalidOperationException($"{this} has no options: open it with windows.Open(new {typeof(TOptions).Name}(...))."));

    internal override void InitWith(object given) => options = (TOptions)given;
}

/// <summary>
/// What a window is told when it opens. It names its window, so opening one takes no more than
/// <c>windows.Open(new RewardsWindow.Options(rewards))</c>.
/// </summary>
public interface IWindowOptions<TWindow>
    where TWindow : Window;
