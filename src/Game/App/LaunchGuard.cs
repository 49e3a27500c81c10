using Brightloom.Engine.Tasks;

namespace Brightloom.Vantra.App;

/// <summary>
/// Sees to it that the player never looks at an endless loading picture: it shows how far the launch is, and a notice when
/// a step has failed or takes too long.
/// </summary>
internal sealed class LaunchGuard(Meter thread) : Component, IUpdated
{
    /// <summary>More than any step takes that is going to end: they all give up on the network sooner.</summary>
    private const float Patience = 20;
    private int stepsSeen;
    private float waited;

    [Inject]
    private LaunchProgress Progress { get; set; } = null!;

    [Inject]
    private ICurrentWindowsChecker Windows { get; set; } = null!;

    [Inject]
    private IUserConfirmationHandler Confirmation { get; set; } = null!;

    [Inject]
    private GameLoop Loop { get; set; } = null!;

    public void Update(FrameClock clock)
    {
        thread.Value += ((Progress.StepsDone / (float)Math.Max(1, Progress.Steps)) - thread.Value) * 0.2f;
        thread.Label.Text = $"{thread.Value * 100:F0}%";
        if (Progress.Failure is { } failure)
        {
            GiveUp(failure);
            return;
        }

        // A window is a question to the player, who may take their time.
        bool isWaiting = Progress.StepsDone == stepsSeen && !Windows.IsAnyOpened();
        waited = isWaiting ? waited + clock.UnscaledDelta : 0;
        stepsSeen = Progress.StepsDone;
        if (waited > Patience)
        {
            waited = 0;
            OfferToLeave().Forget();
        }
    }

    private void GiveUp(Exception failure)
    {
        FailedStartScene.ShowBroken(Loop, failure.Message);
        Loop.Scenes.Unload(Object.Scene!);
    }

    private async Task OfferToLeave()
    {
        try
        {
            UserResponseType answer = await Confirmation.AskYesNoCancel(
                "launch.stuck.header", "launch.stuck.body", "launch.stuck.wait", "button.leave");

            // The launch may have gone on behind the window, which then went with this scene.
            if (answer == UserResponseType.Cancel && Exists)
            {
                Loop.App.Close();
            }
        }
        catch (Exception exception)
        {
            // It stands still so early that there are no texts yet.
            GiveUp(exception);
        }
    }
}
