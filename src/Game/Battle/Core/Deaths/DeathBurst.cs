using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Core.Deaths;

/// <summary>What is left of an entity for a moment when it ends.</summary>
public struct DeathBurst
{
    public BurstStyle Style;
}
