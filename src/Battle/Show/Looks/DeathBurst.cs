using Brightloom.Engine.Motion;

namespace Brightloom.Vantra.Battle.Show.Looks;

/// <summary>What is left of an entity for a moment when it ends.</summary>
public struct DeathBurst
{
    public BurstStyle Style;
}
