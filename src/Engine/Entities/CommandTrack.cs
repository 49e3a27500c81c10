/*
 * Stores commands of one type by value in a reused array: Record returns a place, which must go to
 * Play exactly once, since a second time would free it twice.
 */
using System.Runtime.CompilerServices;

namespace Brightloom.Engine.Entities;

/// <summary>Keeps recorded commands of one type until they are played.</summary>
internal abstract class CommandTrack
{
    /// <summary>Makes a recorded change and frees its place.</summary>
    internal abstract void Play(World world, int place);

    internal sealed class Of<TCommand> : CommandTrack
        where TCommand : struct, ICommand
    {
        private TCommand[] commands = new TCommand[16];
        private int[] freePlaces = new int[16];
        private int freeCount;
        private int usedCount;

        internal int Record(in TCommand command)
        {
            if (freeCount == 0 && usedCount == commands.Length)
            {
                Array.Resize(ref commands, usedCount * 2);
                Array.Resize(ref freePlaces, usedCount * 2);
            }

            // The place freed last is taken first; with all 16 used and none free, the arrays have
            // grown to 32 and this gives 16.
            int place = freeCount > 0 ? freePlaces[--freeCount] : usedCount++;
            commands[place] = command;
            return place;
        }

        internal override void Play(World world, int place)
        {
            TCommand command = commands[place];
            // A reference left here would keep its object alive until the place is reused.
            if (RuntimeHelpers.IsReferenceOrContainsReferences<TCommand>())
            {
                commands[place] = default;
            }

            // Freed before the command runs, so one that throws still returns its place.
            freePlaces[freeCount++] = place;
            command.Play(world);
        }
    }
}
