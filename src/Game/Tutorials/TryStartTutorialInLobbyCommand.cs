namespace Brightloom.Vantra.Tutorials;

/// <summary>Plays the lobby's tutorials that are due. There are none yet.</summary>
public sealed class TryStartTutorialInLobbyCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
