namespace Brightloom.Vantra.Analytics;

/// <summary>Prepares rewarded adverts. The game shows none yet.</summary>
public sealed class InitializeAdsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Asks for the consent to be tracked, on systems that want it. Desktops don't.</summary>
public sealed class TrackingConsentRequestCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
