using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Lobby;

/// <summary>Begins the events that are due. There are none yet.</summary>
public sealed class PrepareEventsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
