using Brightloom.Engine.Scenes;
using Brightloom.Framework.UI;
using Keystave.Injection;

namespace Brightloom.Framework.Tutorial.Actions;

/// <summary>Shows the player a place as long as the step lasts.</summary>
/// <param name="options">Of the window that does it.</param>
public abstract class PointingAction<TWindow>(Func<SceneHost, IWindowOptions<TWindow>> options) : ScriptableTutorialAction
    where TWindow : Window
{
    private TWindow? window;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    [Inject]
    private SceneHost Scenes { get; set; } = null!;

    protected override void OnStepStart() => window = Windows.Open(options(Scenes));

    protected override void OnStepEnd() => window?.Close();
}

/// <summary>A finger taps at it.</summary>
public sealed class FingerPointingTutorialAction(Func<SceneHost, FingerPointingWindow.Options> options)
    : PointingAction<FingerPointingWindow>(options);

/// <summary>All but one element of the screen is dark and out of reach.</summary>
public class TutorialFocusAction(Func<SceneHost, TutorialFocusWindow.Options> options) : PointingAction<TutorialFocusWindow>(options);

/// <inheritdoc/>
[AssetTutorialAction("focus")]
public sealed class FocusOnTutorialAnchorAction(string anchorId) : TutorialFocusAction(scenes => new(() => scenes.GetAnchor(anchorId).Element));
