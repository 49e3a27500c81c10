namespace Brightloom.Vantra.Battle.Rules.Arena;

/// <summary>Experience that is laid out in a level, for whoever walks there.</summary>
public readonly record struct StageObject(ExpDropType Type, Vector2 Point);

/// <summary>Puts into the arena what is laid out in its level.</summary>
public sealed class StagePlacedObjectsLoader(World world, IDropTemplates templates)
{
    public void Place(LevelShape level)
    {
        foreach (StageObject placed in level.Objects)
        {
            Entity bead = world.Create(templates.Get(placed.Type));
            world.Of<LocalTransform>()[bead].Point = placed.Point;
        }
    }
}
