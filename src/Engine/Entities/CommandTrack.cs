using System.Runtime.InteropServices;

namespace Brightloom.Engine.Entities;

/// <summary>
/// Keeps the recorded commands of one type for all buffers of a world, so that it soon has room for as many as a busy
/// frame needs; the buffers keep their order.
/// </summary>
internal abstract class CommandTrack
{
    /// <summary>Makes a recorded change and frees its place.</summary>
    internal abstract void Play(World world, int place);

    internal sealed class Of<TCommand> : CommandTrack
        where TCommand : struct, ICommand
    {
        private readonly List<TCommand> commands = [];
        private readonly Stack<int> freePlaces = [];

        internal int Record(in TCommand command)
        {
            if (freePlaces.TryPop(out int place))
            {
                CollectionsMarshal.AsSpan(commands)[place] = command;
                return place;
            }

            commands.Add(command);
            return commands.Count - 1;
        }

        internal override void Play(World world, int place)
        {
            TCommand command = commands[place];
            commands[place] = default;
            freePlaces.Push(place);
            command.Play(world);
        }
    }
}
