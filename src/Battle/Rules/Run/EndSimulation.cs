namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>Changes recorded here are made in this frame, before the dead are dealt with.</summary>
public sealed class EndSimulation(World world) : PlaybackPoint(world);
