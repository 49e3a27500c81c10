namespace Brightloom.Engine.Entities;

/// <summary>What stands behind a <see cref="CommandBuffer"/>: the order of its commands. It is used again and again.</summary>
internal sealed class CommandLog(World world)
{
    // Room from the start: any log may be taken by whoever has most to say.
    private readonly List<(int Track, int Place)> order = new(256);

    internal World World => world;

    /// <summary>Counts the playbacks, so that a buffer knows when its own has been.</summary>
    internal int Turn { get; private set; }

    internal void Record<TCommand>(in TCommand command)
        where TCommand : struct, ICommand =>
        order.Add((TypeNumber<CommandTrack>.Of<TCommand>.Value, world.Commands.Of<TCommand>().Record(command)));

    internal void Play()
    {
        Turn++;
        for (int i = 0; i < order.Count; i++)
        {
            (int track, int place) = order[i];
            try
            {
                world.Commands[track].Play(world, place);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "A recorded command failed, the others are played");
            }
        }

        order.Clear();
    }
}
