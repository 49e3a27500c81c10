namespace Brightloom.Vantra.Tutorials;

/// <summary>Plays the tutorial instead of going on to the lobby, in a player's first session. There is none yet.</summary>
public sealed class TryStartTutorialOnFistSessionCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
