namespace Brightloom.Vantra.Analytics;

/// <summary>Prepares rewarded adverts. The game shows none yet.</summary>
public sealed class InitializeAdsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
