/*
 * Bursts sparks at the hero's position and creates a spreading light there, once per run. The
 * constructor prepares both styles, so Run only has to place them.
 */
using Brightloom.Engine.Drawing;
using Brightloom.Engine.Motion;
using Brightloom.Vantra.Battle.Content;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>Celebrates a new level around the hero; the stage activates it.</summary>
public sealed class ShowLevelUpSystem : OneShotSystem
{
    private readonly Particles particles;
    private readonly Template light;
    private readonly BurstStyle sparks;
    private readonly Components<PlayerData> players;

    public ShowLevelUpSystem(World world, Particles particles, IPictures pictures)
        : base(world)
    {
        this.particles = particles;
        // The added tag marks the light to move with the player; the sparks have no such tag.
        light = Lights.Spreading(pictures).With<MoveWithPlayerTag>();
        sparks = Lights.Sparks(pictures);
        players = world.Of<PlayerData>();
        // Run takes the position of the single player, so there must be one.
        Require<PlayerData>();
    }

    protected override void Run()
    {
        particles.Burst(sparks, players.Single().Position);
        World.Add(World.Create(light), LocalTransform.AtPoint(players.Single().Position));
    }
}
