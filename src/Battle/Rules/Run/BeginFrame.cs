namespace Brightloom.Vantra.Battle.Rules.Run;

/// <summary>Changes recorded here are made when the next frame begins.</summary>
public sealed class BeginFrame(World world) : PlaybackPoint(world);
