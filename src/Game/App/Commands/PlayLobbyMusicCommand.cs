using Brightloom.Vantra.Audio;

namespace Brightloom.Vantra.App.Commands;

/// <summary>Ends the muffled sound of a battle that was left during a pause, and begins the lobby's music.</summary>
public sealed class PlayLobbyMusicCommand(ISoundProvider sounds) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        sounds.TryStopSound("skill_pause_snapshot");
        sounds.TryStopSound("wof_pause_snapshot");
        sounds.TryStopSound("end_pause_snapshot");
        sounds.TryPlaySound("lobby_music");
    }
}
