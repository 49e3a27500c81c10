/*
 * Turns the one-time mark BounceFromLevelBoundariesTag into a BounceRect item, which
 * BounceInRectSystem then obeys. The rectangle is worked out once per update from the single
 * StageBoundariesData and shared by all newcomers. Both the append and the removal of the tag go
 * through the EndSimulation buffer.
 */
namespace Brightloom.Vantra.Battle.Rules.Movement;

public sealed class BounceFromLevelBoundariesSystem : EntitySystem
{
    private readonly Query newcomers;
    private readonly Components<StageBoundariesData> boundaries;
    private readonly EndSimulation endSimulation;

    public BounceFromLevelBoundariesSystem(World world)
        : base(world)
    {
        newcomers = world.With<BounceFromLevelBoundariesTag>();
        boundaries = world.Of<StageBoundariesData>();
        endSimulation = world.Systems.Get<EndSimulation>();
        Require<StageBoundariesData>();
        Require(newcomers);
    }

    protected override void OnUpdate()
    {
        CommandBuffer commands = endSimulation.CreateBuffer();
        StageBoundariesData stage = boundaries.Single();
        const float margins = 2 * StageBoundariesData.Margin;
        // The margin comes off both sides: MinX -10, MaxX 10 and a margin of 1 give a width of 18
        // around 0. With only side walls the height is so large that y never turns.
        var rect = new BounceRect(
            new Vector2(stage.MaxX - stage.MinX - margins, stage.HasOnlySideWalls ? float.MaxValue : stage.MaxY - stage.MinY - margins),
            new Vector2((stage.MinX + stage.MaxX) / 2, stage.HasOnlySideWalls ? 0 : (stage.MinY + stage.MaxY) / 2));
        foreach (EntityRow newcomer in newcomers)
        {
            // Without walls no rectangle is added, but the tag still goes, so the entity is not
            // taken up again.
            if (!stage.AreUnrestricted)
            {
                commands.Append(newcomer, rect);
            }

            commands.Remove<BounceFromLevelBoundariesTag>(newcomer);
        }
    }
}
