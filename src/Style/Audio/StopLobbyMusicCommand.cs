/*
 * Stops the sound with the id "lobby_music" when the command is executed.
 */
using Keystave.Commands;

namespace Brightloom.Vantra.Audio;

public sealed class StopLobbyMusicCommand(ISoundProvider sounds) : ExecutableCommand
{
    protected override void ExecuteInternal() => sounds.TryStopSound("lobby_music");
}
