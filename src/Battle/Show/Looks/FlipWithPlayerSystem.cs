/*
 * Copies the mirroring of the hero's picture to each tagged companion, so that they face the same
 * way; the hero's own Appearance is read and not changed.
 */
namespace Brightloom.Vantra.Battle.Show.Looks;

public sealed class FlipWithPlayerSystem : EntitySystem
{
    private readonly Query companions;
    private readonly Components<Appearance> looks;
    private readonly Components<PlayerTag> players;

    public FlipWithPlayerSystem(World world)
        : base(world)
    {
        companions = world.With<FlipWithPlayerTag, Appearance>();
        looks = world.Of<Appearance>();
        players = world.Of<PlayerTag>();
        // OnUpdate asks for the only PlayerTag without checking that there is one.
        Require<PlayerTag>();
    }

    protected override void OnUpdate()
    {
        bool isMirrored = looks[players.Only()].IsMirrored;
        foreach (EntityRow companion in companions)
        {
            looks[companion].IsMirrored = isMirrored;
        }
    }
}
