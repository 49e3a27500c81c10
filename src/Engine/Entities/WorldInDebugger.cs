using System.Diagnostics;

namespace Brightloom.Engine.Entities;

/// <summary>Shows a debugger what a world holds, one line an entity.</summary>
internal sealed class WorldInDebugger(World world)
{
    [DebuggerBrowsable(DebuggerBrowsableState.RootHidden)]
    public string[] Entities => [.. Enumerable.Range(0, world.Entities.Top)
        .Select(world.Entities.OwnerOf)
        .Where(world.Exists)
        .Select(world.Describe)];
}
