namespace Brightloom.Framework.UI;

/// <summary>
/// What a window is told when it opens. It names its window, so opening one takes no more than
/// <c>windows.Open(new RewardsWindow.Options(rewards))</c>.
/// </summary>
public interface IWindowOptions<TWindow>
    where TWindow : Window;
