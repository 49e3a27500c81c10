/*
 * Binds EnvironmentSetter to SimulationStageEnvironment by its type argument, adding no members.
 */
using Keystave;

namespace Brightloom.Vantra.Flow.Environments;

public sealed class SimulationStageEnvironmentSetter : EnvironmentSetter<SimulationStageEnvironment>;
