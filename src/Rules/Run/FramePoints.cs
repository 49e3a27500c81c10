namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>Changes recorded here are made when the next frame begins.</summary>
public sealed class BeginFrame(World world) : PlaybackPoint(world);

/// <summary>Changes recorded here are made in this frame, before the dead are dealt with.</summary>
public sealed class EndSimulation(World world) : PlaybackPoint(world);
