using Brightloom.Engine.Motion;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Brightloom.Engine.Ui;
using Brightloom.Engine.Ui.Layout;

namespace Brightloom.Framework.UI;

/// <summary>
/// A window of the game. Derive from it, ask for services in the constructor and say in <see cref="Build"/> what it shows;
/// <see cref="IWindowBuilder"/> opens it. Take <see cref="Window{TOptions}"/> if it has to be told something.
/// </summary>
public abstract class Window : Component
{
    private readonly TaskCompletionSource closing = new();
    private readonly TaskCompletionSource closed = new();

    /// <summary>Lies over the window while it comes: the second tap of a hurried player was meant for what was there before.</summary>
    private readonly Element cover = new("Cover") { Width = Length.Fill, Height = Length.Fill, Solid = true, BlocksInput = false };
    private TaskCompletionSource opened = new();
    private UiRoot? root;
    private Dimmer? background;
    private bool isAnswered;
    private bool isGone;

    /// <summary>It begins to show.</summary>
    public event Action? BeforeOpened;

    /// <summary>It is in full view.</summary>
    public event Action? Opened;

    /// <summary>It begins to close.</summary>
    public event Action? Closing;

    /// <summary>It is gone.</summary>
    public event Action? Closed;

    /// <summary>In full view, and not on its way out.</summary>
    public bool IsOpened { get; private set; }

    public bool IsClosing { get; private set; }

    /// <summary>Not hidden, or on its way back into view.</summary>
    public bool IsShown { get; private set; }

    /// <summary>On the application's root, and so above the windows of the scenes, also later ones.</summary>
    public bool IsAboveScenes => root!.Type == UiRootType.Global;

    /// <summary>Can't be closed; it ends with its scene.</summary>
    protected internal virtual bool IsStatic => false;

    /// <summary>Lies above all windows that aren't, also later ones.</summary>
    protected internal virtual bool IsPopup => false;

    /// <summary>
    /// The window below is out of sight while this one is open. Above the scenes this also holds for those that open later:
    /// they show when this one is gone.
    /// </summary>
    protected internal virtual bool HideUnderlyingWindows => false;

    protected internal virtual UiRootType RootType => UiRootType.Local;

    protected internal virtual WindowBackground Background => WindowBackground.Dimmed;

    /// <summary>Null for the one that all windows have.</summary>
    protected virtual UiFader? Fader => null;

    /// <summary>The windows that this one hides, the lowest first.</summary>
    internal List<Window> Hidden { get; } = [];

    protected sealed override bool HasServices => true;

    private Element Body => (Element)Object;

    private UiFader UsedFader => Fader ?? root!.Fader;

    /// <summary>Puts it into view; also brings it back after <see cref="Hide"/>.</summary>
    public void Show()
    {
        if (!Exists || IsClosing)
        {
            return;
        }

        IsShown = true;
        isAnswered = false;
        SwitchInput(true);
        cover.BlocksInput = background is not null;
        BeforeOpened.Raise();
        background?.FadeTo(1).For(root!.DarknessSeconds).Unscaled();
        EndShow(UsedFader.FadeIn(Body)).Forget();
    }

    /// <summary>Takes it out of view, still open.</summary>
    public void Hide()
    {
        if (!Exists || IsClosing)
        {
            return;
        }

        IsShown = false;
        IsOpened = false;
        if (opened.Task.IsCompleted)
        {
            opened = new TaskCompletionSource();
        }

        SwitchInput(false);
        FadeBackground();
        UsedFader.FadeOut(Body).Forget();
    }

    /// <summary>Closes it for good. Nothing happens if it is closing already.</summary>
    public void Close()
    {
        if (!Exists || IsClosing || IsStatic)
        {
            return;
        }

        BeginClosing();

        // It still covers what is behind: a second tap on a button that is going must not reach what comes to light.
        Body.Interactable = false;
        FadeBackground().Then(() => background!.Destroy());
        EndClose(UsedFader.FadeOut(Body)).Forget();
    }

    /// <summary>Over as soon as it is in full view, or if it never will be.</summary>
    public Task WaitForOpened() => opened.Task;

    /// <summary>Over when it begins to close, also together with its scene.</summary>
    public Task WaitForClosing() => closing.Task;

    /// <summary>Over when it is gone, also together with its scene.</summary>
    public Task WaitForClosed() => closed.Task;

    public override string ToString() => GetType().Name;

    /// <summary>What it shows. Called once, with all services and options there.</summary>
    protected internal abstract Element Build();

    /// <summary>It is built and will show now: the time to begin what goes on while it is open.</summary>
    protected internal virtual void Initialize()
    {
    }

    /// <summary>After each <see cref="Opened"/>.</summary>
    protected virtual void OnWindowOpened()
    {
    }

    /// <summary>Before <see cref="Closing"/>, whoever closes it: gives an answer to who still waits for one.</summary>
    protected virtual void BeforeClosing()
    {
    }

    /// <summary>The player tapped beside the window. It hears of one tap each time it is shown, so what that begins runs once.</summary>
    protected virtual void OnBackgroundClick()
    {
    }

    /// <summary>
    /// The player pressed the back key. It presses the window's <see cref="BackButton"/>; without one it does what a tap
    /// beside the window does. False leaves the key to the window below.
    /// </summary>
    protected internal virtual bool OnBackPressed()
    {
        if (!IsOpened)
        {
            return true;
        }

        List<BackButton> buttons = Object.FindBelow<BackButton>();
        if (buttons.Count > 0)
        {
            buttons[0].Press();
        }
        else if (Background == WindowBackground.None)
        {
            return false;
        }
        else
        {
            TapBeside();
        }

        return true;
    }

    protected override void OnDestroyed()
    {
        if (!IsClosing)
        {
            BeginClosing();
            background?.Destroy();
        }

        EndClosing();
    }

    internal virtual void InitWith(object given) => throw new InvalidOperationException(
        $"{this} takes no options: derive it from Window<{given.GetType().Name}>, or open it without.");

    internal void Place(UiRoot on, Dimmer? behind)
    {
        root = on;
        background = behind;
        Body.Opacity = 0;
        Body.Attach(cover);
        if (behind is not null)
        {
            behind.Opacity = 0;
            behind.Touch.Clicked += _ => TapBeside();
        }
    }

    private void TapBeside()
    {
        // What the tap begins, such as counting a reward, may take a while before it closes the window.
        if (IsOpened && !isAnswered)
        {
            isAnswered = true;
            OnBackgroundClick();
        }
    }

    private void SwitchInput(bool on)
    {
        Body.BlocksInput = on;
        if (background is not null)
        {
            background.BlocksInput = on;
        }
    }

    private Tween FadeBackground() => background?.FadeTo(0).For(root!.DarknessSeconds).Unscaled() ?? default;

    private async Task EndShow(Task<bool> fade)
    {
        if (await fade && IsShown && Exists && !IsClosing)
        {
            IsOpened = true;
            cover.BlocksInput = false;
            opened.TrySetResult();
            Opened.Raise();
            OnWindowOpened();
        }
    }

    private async Task EndClose(Task fade)
    {
        await fade;
        EndClosing();
    }

    private void BeginClosing()
    {
        IsClosing = true;
        IsOpened = false;
        Safely.Run(BeforeClosing, $"Closing {this}");
        Closing.Raise();
        closing.SetResult();
        opened.TrySetResult();
    }

    private void EndClosing()
    {
        if (isGone)
        {
            return;
        }

        Body.Destroy();
        if (background is not null)
        {
            background.BlocksInput = false;
        }

        isGone = true;
        Closed.Raise();
        closed.SetResult();
    }
}

/// <summary>What lies between a window and all that is behind it.</summary>
public enum WindowBackground
{
    /// <summary>Darkness that keeps the pointer from what is behind.</summary>
    Dimmed,

    /// <summary>Keeps the pointer out too, but isn't seen.</summary>
    Clear,

    /// <summary>Nothing: what is behind can be used.</summary>
    None,
}
