using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Maths;
using Brightloom.Framework.Tutorial.Actions;
using Brightloom.Framework.UI;

namespace Brightloom.Framework.Tutorial;

/// <summary>The words in which a tutorial says what happens in its steps, one after the other.</summary>
public static class BasicScriptableTutorialStepExtensions
{
    public static ScriptableTutorialStep WithAction(this ScriptableTutorialStep step, Func<Task> action) =>
        step.WithAction(new LambdaTutorialAction(action));

    public static ScriptableTutorialStep WithAction(this ScriptableTutorialStep step, Action action) => step.WithAction(() =>
    {
        action();
        return Task.CompletedTask;
    });

    public static ScriptableTutorialStep WaitWhile(this ScriptableTutorialStep step, Func<bool> condition) =>
        step.WithAction(new WaitAction(waits => waits.Until(() => !condition())));

    /// <param name="seconds">Of the game.</param>
    public static ScriptableTutorialStep WithDelay(this ScriptableTutorialStep step, float seconds) =>
        step.WithAction(new WaitAction(waits => waits.Seconds(seconds)));

    public static ScriptableTutorialStep WithFrameDelay(this ScriptableTutorialStep step, int frames) =>
        step.WithAction(new WaitAction(waits => waits.Frames(frames)));

    /// <summary>Goes on with the first of several.</summary>
    public static ScriptableTutorialStep WhenAny(this ScriptableTutorialStep step, params IReadOnlyList<ScriptableTutorialAction> actions) =>
        step.WithAction(new WaitAnyAction(actions));

    public static ScriptableTutorialStep WithButtonClick(this ScriptableTutorialStep step, string anchorId) =>
        step.WithAction(new TutorialButtonClickAction(anchorId));

    /// <summary>Nobody can press it during this step.</summary>
    public static ScriptableTutorialStep WithButtonBlocked(this ScriptableTutorialStep step, string anchorId) =>
        step.WithAction(new TutorialButtonBlockedAction(anchorId));

    /// <summary>Only this can be seen and touched during the step.</summary>
    public static ScriptableTutorialStep WithFocusOnAnchor(this ScriptableTutorialStep step, string anchorId, Color? darkColor = null) =>
        step.WithAction(new TutorialFocusAction(scenes => new(() => scenes.GetAnchor(anchorId).Element, darkColor)));

    /// <summary>During the step a finger taps there.</summary>
    /// <param name="position">In units of the canvas.</param>
    /// <inheritdoc cref="FingerPointingWindow.Options"/>
    public static ScriptableTutorialStep WithFingerPointingAt(
        this ScriptableTutorialStep step,
        Func<Vector2> position,
        float speed = 0.5f,
        float delay = 0.4f,
        float? rotation = null,
        float distance = 60,
        CursorType cursorType = CursorType.Finger) =>
        step.WithAction(new FingerPointingTutorialAction(_ => new(position, speed, delay, rotation, distance, cursorType)));

    /// <summary>During the step a finger taps at it, beside the middle, so that its words can be read.</summary>
    /// <param name="offset">From there, in units of the canvas with Y down.</param>
    /// <inheritdoc cref="FingerPointingWindow.Options"/>
    public static ScriptableTutorialStep WithFingerPointingAtAnchor(
        this ScriptableTutorialStep step,
        string anchorId,
        Vector2 offset = default,
        float speed = 0.5f,
        float delay = 0.4f,
        float? rotation = null,
        float distance = 60,
        CursorType cursorType = CursorType.Finger) => step.WithAction(new FingerPointingTutorialAction(scenes => new(
            () =>
            {
                Rect place = scenes.GetAnchor(anchorId).Element.BoundsOnCanvas();
                return place.Center + (place.Size * 0.2f) + offset;
            },
            speed,
            delay,
            rotation,
            distance,
            cursorType)));

    /// <inheritdoc cref="ShowWindowTutorialAction{TWindow}"/>
    public static ScriptableTutorialStep WithWindow<TWindow>(this ScriptableTutorialStep step, bool manualClose = false, bool orderFirst = false)
        where TWindow : Window => step.WithAction(new ShowWindowTutorialAction<TWindow>(windows => windows.Open<TWindow>(), manualClose, orderFirst));

    /// <inheritdoc cref="ShowWindowTutorialAction{TWindow}"/>
    public static ScriptableTutorialStep WithWindow<TWindow>(this ScriptableTutorialStep step, IWindowOptions<TWindow> options, bool manualClose = false)
        where TWindow : Window => step.WithAction(new ShowWindowTutorialAction<TWindow>(windows => windows.Open(options), manualClose, orderFirst: false));

    /// <summary>If it is open.</summary>
    public static ScriptableTutorialStep CloseWindow<TWindow>(this ScriptableTutorialStep step)
        where TWindow : Window => step.WithAction(new CloseWindowTutorialAction<TWindow>());

    /// <summary>Until one is built and about to show.</summary>
    public static ScriptableTutorialStep WaitForWindowOpening<TWindow>(this ScriptableTutorialStep step, Action<TWindow>? found = null)
        where TWindow : Window => step.WithAction(new WaitForWindowAction<TWindow>(WindowMoment.Opening, found));

    /// <summary>Until one is in full view.</summary>
    public static ScriptableTutorialStep WaitForWindowOpened<TWindow>(this ScriptableTutorialStep step)
        where TWindow : Window => step.WithAction(new WaitForWindowAction<TWindow>(WindowMoment.Opened));

    /// <summary>Until the next one that closes.</summary>
    public static ScriptableTutorialStep WaitForWindowClose<TWindow>(this ScriptableTutorialStep step)
        where TWindow : Window => step.WithAction(new WaitForWindowAction<TWindow>(WindowMoment.Closing));

    /// <summary>Goes on at once if there is none.</summary>
    public static ScriptableTutorialStep WaitForOpenedWindowClose<TWindow>(this ScriptableTutorialStep step)
        where TWindow : Window => step.WithAction(new WaitForOpenedWindowCloseAction<TWindow>());
}
