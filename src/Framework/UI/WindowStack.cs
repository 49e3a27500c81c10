/*
 * Opens windows over the scenes, keeps them in one list in the order they came, and takes them out
 * as they close. The public ways to open create a window and hand it to a private one, which
 * builds it, attaches it to a root, hooks its events, hides what it covers and then initializes
 * and shows it. Each window's Hidden list holds those it keeps out of sight, and Leave shows these
 * again or passes them on. Escape is offered to the windows first, then to a back button of the
 * scene.
 */
using System.Diagnostics.CodeAnalysis;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Frame;
using Brightloom.Engine.Input;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui.Layout;
using Brightloom.Engine.Ui.Pointing;
using Keystave.Scenes;

namespace Brightloom.Framework.UI;

/// <summary>All windows of the game on top of each other, whichever <see cref="UiRoot"/> they are on.</summary>
internal sealed class WindowStack
    : IWindowBuilder, IWindowEventsEmitter, ICurrentWindowsChecker, IOpenWindowGetter, IOpenWindowsGetter, IWindowCloser
{
    private readonly SceneHost scenes;
    private readonly SceneContexts contexts;
    private readonly List<Window> windows = [];
    /// <summary>
    /// The last window with a background that began to close; while it still exists, GoBack ignores
    /// Escape.
    /// </summary>
    private Window? leaving;

    public WindowStack(GameLoop loop, SceneContexts contexts)
    {
        scenes = loop.Scenes;
        this.contexts = contexts;
        loop.Ui.KeyUnclaimed += happened =>
        {
            // Repeated is ruled out so that holding the key goes back once, not through the whole
            // pile.
            if (happened is { Kind: InputEventKind.KeyDown, Key: Key.Escape, Repeated: false })
            {
                GoBack();
            }
        };
    }

    public event Action<Window>? WindowOpening;

    public event Action<Window>? WindowOpened;

    public event Action<Window>? WindowClosing;

    public event Action<Window>? WindowClosed;

    /// <summary>
    /// A new list at each call, so windows may open or close while a caller goes through it.
    /// </summary>
    public IReadOnlyList<Window> CurrentWindows => windows.FindAll(window => window.Exists);

    public TWindow Open<TWindow>()
        where TWindow : Window => Open(Create<TWindow>());

    public TWindow Open<TWindow>(IWindowOptions<TWindow> options)
        where TWindow : Window
    {
        TWindow window = Create<TWindow>();
        // Has to come before Open, which runs Build and Initialize: a window that reads its
        // options there would throw without them.
        window.InitWith(options);
        return Open(window);
    }

    public bool IsOpened<T>()
        where T : Window => TryGet<T>(out _);

    public bool IsAnyOpened() => windows.Exists(window => window.Exists);

    public bool TryGet<T>([NotNullWhen(true)] out T? window)
        where T : Window
    {
        window = (T?)windows.Find(open => open is T { Exists: true });
        return window is not null;
    }

    public void CloseWindow<T>()
        where T : Window => CloseWhere(window => window is T);

    public void CloseAllWindows() => CloseWhere(_ => true);

    public void CloseAllExcept<T>()
        where T : Window => CloseWhere(window => window is not T);

    private TWindow Create<TWindow>()
        where TWindow : Window => contexts.Newest!.Create<TWindow>();

    private T Open<T>(T window)
        where T : Window
    {
        UiRoot root = FindRoot(window.RootType);
        var body = new Element(window.ToString()) { Width = Length.Fill, Height = Length.Fill, Logic = [window] };
        body.Attach(window.Build());

        // The newest window that can be hidden, even if it is out of sight already. A window on a
        // root that isn't Global passes over those above the scenes.
        Window? below = window.HideUnderlyingWindows
            ? windows.FindLast(open => CanBeHidden(open) && (root.Type == UiRootType.Global || !open.IsAboveScenes))
            : null;
        Dimmer? background = BuildBackground(window, root, below);
        window.Place(root, background);
        Element parent = window.IsPopup ? root.PopUps : root.Windows;
        if (background is not null)
        {
            parent.Attach(background);

            // The player's finger is on something that can't be used any more.
            root.Ui.Pointer.Cancel();
            Focus focus = root.Ui.Focus;
            (Element? place, bool wasSeen) = (focus.Place, focus.IsSeen);
            // Focus stays with an element that has it by then, else it returns to the place noted
            // before this window was attached.
            window.Closed += () => focus.Set(focus.Element ?? place, wasSeen && focus.IsSeen);
        }

        parent.Attach(body);
        window.Opened += () => WindowOpened.Raise(window);
        // Hooked before anyone hears WindowOpening, so a handler that closes the window at once
        // still gets it off the list.
        window.Closing += () => Leave(window);
        window.Closed += () => WindowClosed.Raise(window);
        windows.Add(window);
        WindowOpening.Raise(window);
        if (below is not null)
        {
            // A window is in one Hidden list at most; left in an older one too, it would reappear
            // when that window closes, though this one still covers it.
            windows.ForEach(open => open.Hidden.Remove(below));
            window.Hidden.Add(below);
            below.Hide();
        }

        try
        {
            window.Initialize();
        }
        catch
        {
            // Never seen, it would keep the player from everything behind it.
            body.Destroy();
            throw;
        }

        if (CanBeHidden(window) && !window.IsAboveScenes
            && windows.Find(open => open is { Exists: true, IsAboveScenes: true, HideUnderlyingWindows: true }) is { } above)
        {
            // Opened beneath a window that hides what it covers, it is initialized but waits out
            // of sight until Leave shows it.
            above.Hidden.Add(window);
            window.Hide();
        }
        else
        {
            window.Show();
        }

        return window;
    }

    /// <summary>What only points at a window, as tutorials do, isn't one to hide in its place.</summary>
    private static bool CanBeHidden(Window window) =>
        window is { Exists: true, IsPopup: false, Background: not WindowBackground.None };

    private UiRoot FindRoot(UiRootType type)
    {
        List<UiRoot> roots = scenes.All<UiRoot>();
        // One shared flag is enough for a match; without a match the first root serves, and only
        // having no root at all throws.
        return roots.Find(root => (root.Type & type) != 0)
            ?? roots.FirstOrDefault()
            ?? throw new InvalidOperationException(
                $"Can not find UiRoot of type {type}: add one to the scene, scene.Add(new UiRoot(loop.Ui)).");
    }

    /// <summary>
    /// Runs while the window to be hidden is still shown, so that one is left out of the search for
    /// darkness; counting it would fade the only dark layer left.
    /// </summary>
    private Dimmer? BuildBackground(Window window, UiRoot root, Window? hidden)
    {
        switch (window.Background)
        {
            case WindowBackground.Dimmed:
                // Several layers of full darkness would leave nothing to see of a pile.
                bool isDark = windows.Exists(open => open is { IsShown: true, Background: WindowBackground.Dimmed } && open != hidden);
                return new Dimmer(isDark ? root.Darkness.Fade(0.6f) : root.Darkness);
            case WindowBackground.Clear:
                return new Dimmer(Color.Transparent);
            default:
                return null;
        }
    }

    private void Leave(Window window)
    {
        // If C hides B and B hides A, closing B first hands A to C, while closing C first shows B
        // and leaves A hidden.
        if (windows.Find(open => open.Hidden.Remove(window)) is { } above)
        {
            // What it hid stays out of sight, now for the one above.
            above.Hidden.AddRange(window.Hidden);
        }
        else
        {
            window.Hidden.ForEach(hidden => hidden.Show());
        }

        windows.Remove(window);
        leaving = window.Background == WindowBackground.None ? leaving : window;
        WindowClosing.Raise(window);
    }

    private void CloseWhere(Predicate<Window> isMeant)
    {
        // Closing one may open or close others.
        for (int i = windows.Count - 1; i >= 0; i--)
        {
            // One Close can take several windows off the list, so i may lie past its end for a
            // while.
            if (i < windows.Count && isMeant(windows[i]))
            {
                windows[i].Close();
            }
        }
    }

    private void GoBack()
    {
        // A second press right after the first is meant for the same window.
        if (leaving is { Exists: true })
        {
            return;
        }

        // Newest first, those above the scenes before the rest: opened as scene A, above B, scene
        // C, they are asked B, C, A. Sorting copies the list, so OnBackPressed may close windows.
        foreach (Window window in windows.OrderBy(window => window.IsAboveScenes).Reverse())
        {
            if (window is { Exists: true, IsShown: true } && window.OnBackPressed())
            {
                return;
            }
        }

        scenes.All<BackButton>().Find(button => button.Object.FindAbove<Window>() is null)?.Press();
    }
}
