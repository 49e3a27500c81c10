namespace Brightloom.Vantra.Analytics;

/// <summary>Begins to measure the damage of this run. Nobody asks for it yet.</summary>
public sealed class PrepareDpsAnalyticsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
