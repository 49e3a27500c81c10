using Brightloom.Engine;
using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Vantra.RateUs;

/// <summary>Holds the way into the lobby until the player has answered, and not a moment longer when asking fails.</summary>
public sealed class TryShowRateUsCommand : ExecutableCommand
{
    [Inject]
    private IRateUsRunner RateUsRunner { get; set; } = null!;

    protected override void ExecuteInternal() => CompleteAfter(Show());

    private async Task Show()
    {
        try
        {
            await RateUsRunner.ShowDialog();
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Asking for a rating");
        }
    }
}
