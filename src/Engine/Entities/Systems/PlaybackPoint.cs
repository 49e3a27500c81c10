namespace Brightloom.Engine.Entities.Systems;

/// <summary>
/// A point of the frame at which recorded changes are made, buffer after buffer in the order of their creation. Each
/// point is a class of its own and stands in its group like any system.
/// </summary>
public abstract class PlaybackPoint(World world) : EntitySystem(world)
{
    private readonly List<CommandBuffer> recorded = [];

    /// <summary>A buffer that is played when the frame next comes to this point.</summary>
    public CommandBuffer CreateBuffer()
    {
        CommandBuffer buffer = World.CreateBuffer();
        recorded.Add(buffer);
        return buffer;
    }

    protected override void OnUpdate()
    {
        foreach (CommandBuffer buffer in recorded)
        {
            try
            {
                buffer.Play();
            }
            catch (EntityException exception)
            {
                Log.Exception(exception, $"{this} couldn't play a buffer, the others are played");
            }
        }

        recorded.Clear();
    }
}
