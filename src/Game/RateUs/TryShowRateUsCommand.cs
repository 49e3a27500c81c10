namespace Brightloom.Vantra.RateUs;

/// <summary>Holds the way into the lobby until the player has answered, and not a moment longer when asking fails.</summary>
public sealed class TryShowRateUsCommand(IRateUsRunner rateUs) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(rateUs.ShowDialog(), isOptional: true);
}
