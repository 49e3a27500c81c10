using Keystave.Commands;

namespace Brightloom.Vantra.Analytics;

/// <summary>Reports what stays true of a player for good. Nothing is reported yet.</summary>
public sealed class SetupLifetimePropertiesCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
