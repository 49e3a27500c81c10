namespace Brightloom.Engine.Entities;

/// <summary>
/// The recorded commands of all buffers of a world by their type, so that there is soon room for as many as a busy frame
/// needs.
/// </summary>
internal sealed class CommandTracks
{
    private CommandTrack?[] tracks = new CommandTrack?[64];

    internal CommandTrack this[int number] => tracks[number]!;

    internal CommandTrack.Of<TCommand> Of<TCommand>()
        where TCommand : struct, ICommand
    {
        int number = TypeNumber<CommandTrack>.Of<TCommand>.Value;
        if (number >= tracks.Length)
        {
            Array.Resize(ref tracks, Math.Max(number + 1, tracks.Length * 2));
        }

        return (CommandTrack.Of<TCommand>)(tracks[number] ??= new CommandTrack.Of<TCommand>());
    }
}
