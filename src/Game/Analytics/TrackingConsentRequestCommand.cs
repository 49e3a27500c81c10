namespace Brightloom.Vantra.Analytics;

/// <summary>Asks for the consent to be tracked, on systems that want it. Desktops don't.</summary>
public sealed class TrackingConsentRequestCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
