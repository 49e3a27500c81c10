/*
 * Tints all enemies that the slow fields hold. Each update first turns those of the last one
 * white, then takes over the current list and colours it, so whoever has left a field loses the
 * tint.
 */
using Brightloom.Engine.Drawing;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Gives those in a slow field its colour.</summary>
public sealed class ShowSlownessSystem(World world) : EntitySystem(world)
{
    private static readonly Color Sleepy = Color.Hex("#BDB6F4");

    private readonly SlowFieldSystem fields = world.Systems.Get<SlowFieldSystem>();
    private readonly Components<Appearance> looks = world.Of<Appearance>();
    /// <summary>
    /// A copy that outlives the update, to know whom to turn white next time.
    /// </summary>
    private readonly List<Entity> tinted = [];

    protected override void OnUpdate()
    {
        Tint(Color.White);
        tinted.Clear();
        tinted.AddRange(fields.Slowed);
        Tint(Sleepy);
    }

    private void Tint(Color color)
    {
        foreach (Entity enemy in tinted)
        {
            // An enemy from the last update may have lost its looks since.
            if (looks.Has(enemy))
            {
                looks[enemy].Tint = color;
            }
        }
    }
}
