using Brightloom.Engine.Frame;
using Brightloom.Framework.UI;
using Keystave.Commands;

namespace Brightloom.Framework.FirstSession;

/// <summary>Measures how long the player waits for the game, which is less than the time it takes.</summary>
public interface ILoadTimeTracker
{
    void StartTracking();

    LoadingLog StopTracking();

    void StartContentLoadTracking();

    void StopContentLoadTracking();
}

/// <inheritdoc cref="ILoadTimeTracker"/>
public sealed class LoadTimeTracker(
    GameLoop loop,
    IWindowEventsEmitter windowEvents,
    ICurrentWindowsChecker windows,
    IApplicationFocusEventsEmitter focus,
    IApplicationFocusChecker focusChecker) : ILoadTimeTracker
{
    private double blockedSince;
    private double blocked;
    private double downloadSince;
    private double downloaded;
    private int activeDownloads;
    private bool isBlocked;
    private bool wasInterrupted;

    private double Now => loop.RealSeconds;

    public void StartTracking()
    {
        windowEvents.WindowOpening += OnWindow;
        windowEvents.WindowClosing += OnWindow;
        focus.ApplicationPaused += OnApplicationPaused;
    }

    public LoadingLog StopTracking()
    {
        windowEvents.WindowOpening -= OnWindow;
        windowEvents.WindowClosing -= OnWindow;
        focus.ApplicationPaused -= OnApplicationPaused;
        SetBlocked(false);
        return new LoadingLog((float)(Now - blocked), (float)Now, (float)downloaded, wasInterrupted);
    }

    public void StartContentLoadTracking()
    {
        if (activeDownloads++ == 0)
        {
            downloadSince = Now;
        }
    }

    public void StopContentLoadTracking()
    {
        if (--activeDownloads == 0 && !isBlocked)
        {
            downloaded += Now - downloadSince;
        }
    }

    private void OnWindow(Window window) => SetBlocked(windows.IsAnyOpened() || focusChecker.IsPaused);

    private void OnApplicationPaused(bool isPaused)
    {
        wasInterrupted |= isPaused;
        SetBlocked(windows.IsAnyOpened() || isPaused);
    }

    /// <summary>Something stands between the player and the loading: none of it counts until the last such thing is gone.</summary>
    private void SetBlocked(bool value)
    {
        if (isBlocked == value)
        {
            return;
        }

        isBlocked = value;
        if (isBlocked)
        {
            blockedSince = Now;
            downloaded += activeDownloads > 0 ? Now - downloadSince : 0;
        }
        else
        {
            blocked += Now - blockedSince;
            downloadSince = Now;
        }
    }
}

/// <summary>How long the start of the game took, in seconds.</summary>
/// <param name="FilteredTime">Without the time in the background or behind open windows.</param>
/// <param name="TotalTime">Since the application started.</param>
/// <param name="ContentDownloadTime">The part of <paramref name="FilteredTime"/> that went into downloads.</param>
/// <param name="LoadingWasInterrupt">The game was in the background meanwhile.</param>
public readonly record struct LoadingLog(float FilteredTime, float TotalTime, float ContentDownloadTime, bool LoadingWasInterrupt);

public sealed class StartLoadingTrackingCommand(ILoadTimeTracker tracker) : ExecutableCommand
{
    protected override void ExecuteInternal() => tracker.StartTracking();
}
