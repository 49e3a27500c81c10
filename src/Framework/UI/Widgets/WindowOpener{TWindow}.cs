using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui.Controls;
using Keystave.Injection;

namespace Brightloom.Framework.UI.Widgets;

/// <summary>
/// Makes a button open a window: <c>Logic = [new WindowOpener&lt;SettingsWindow>()]</c>. Derive from it to set conditions
/// or to give options.
/// </summary>
public class WindowOpener<TWindow> : Component
    where TWindow : Window
{
    private TWindow? window;

    /// <summary>Its window is there. However fast the player taps, there is only one.</summary>
    public bool IsShowing => window is { Exists: true, IsClosing: false };

    /// <summary>Asked after all <see cref="WindowOpeningPreventer"/>s.</summary>
    protected virtual bool ShouldOpen => true;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    /// <summary>For windows that take options.</summary>
    protected virtual IWindowOptions<TWindow>? ProvideOptions() => null;

    protected override void OnStart() => ((Button)Object).Clicked += TryOpen;

    private void TryOpen()
    {
        if (IsShowing || Object.Components.OfType<WindowOpeningPreventer>().Any(preventer => preventer.TryPreventOpening()) || !ShouldOpen)
        {
            return;
        }

        window = ProvideOptions() is { } options ? Windows.Open(options) : Windows.Open<TWindow>();
    }
}

/// <summary>Beside a <see cref="WindowOpener{TWindow}"/>: may keep the window from opening, and tell the player why.</summary>
public abstract class WindowOpeningPreventer : Component
{
    /// <summary>True: it stays closed.</summary>
    public abstract bool TryPreventOpening();
}
