using Brightloom.Engine.Frame;
using Brightloom.Engine.Scenes;
using Brightloom.Engine.Tasks;
using Brightloom.Engine.Ui.Controls;
using Keystave.Injection;

namespace Brightloom.Framework.Tutorial.Actions;

/// <summary>A button can't be pressed as long as the step lasts.</summary>
public sealed class TutorialButtonBlockedAction(string anchorId) : ScriptableTutorialAction
{
    private Button? button;

    [Inject]
    private SceneHost Scenes { get; set; } = null!;

    protected override void OnStepStart()
    {
        button = Scenes.GetAnchor(anchorId).Button;
        button.Interactable = false;
    }

    protected override void OnStepEnd() => button?.Interactable = true;
}

/// <summary>
/// Waits until the player presses a button, which does what it always does. Gives up if the button is out of reach, such
/// as behind a window that nobody expected: whoever holds the player until then must let them go.
/// </summary>
public sealed class TutorialButtonClickAction(string anchorId) : ScriptableTutorialAction
{
    private const double Patience = 3;
    private Button? button;
    private bool isWaiting;

    [Inject]
    private SceneHost Scenes { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    /// <summary>The player's finger would come to it.</summary>
    private bool IsInReach => button is { IsActive: true, IsUsable: true, Canvas.Ui: { } ui }
        && ui.Find(button.BoundsOnCanvas().Center)?.FindAbove<Button>() == button;

    protected override void OnStepStart()
    {
        isWaiting = false;
        button = Scenes.GetAnchor(anchorId).Button;
        button.Clicked += OnClicked;
    }

    protected override async Task ExecuteInternal()
    {
        isWaiting = true;
        for (double missing = 0; !Released.IsCompleted; missing = IsInReach ? 0 : missing + FrameClock.StepSeconds)
        {
            if (missing > Patience)
            {
                throw new InvalidOperationException($"The button at the tutorial anchor [{anchorId}] is out of reach.");
            }

            await Task.WhenAny(Released, Waits.NextFrame());
        }
    }

    protected override void OnStepEnd() => button?.Clicked -= OnClicked;

    private void OnClicked()
    {
        // What the player presses while earlier actions still run isn't the answer yet.
        if (isWaiting)
        {
            Release();
        }
    }
}
