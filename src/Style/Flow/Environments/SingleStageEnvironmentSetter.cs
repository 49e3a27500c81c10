/*
 * Binds EnvironmentSetter to SingleStageEnvironment by its type argument, adding no members.
 */
using Keystave;

namespace Brightloom.Vantra.Flow.Environments;

public sealed class SingleStageEnvironmentSetter : EnvironmentSetter<SingleStageEnvironment>;
