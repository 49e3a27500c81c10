using Keystave;

namespace Brightloom.Vantra.Flow.Environments;

/// <summary>Fights without picture and sound, to learn how hard they are.</summary>
public sealed class SimulationStageEnvironment : IEnvironment;
