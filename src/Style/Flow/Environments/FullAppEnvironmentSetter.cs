/*
 * Binds EnvironmentSetter to FullAppEnvironment by its type argument, adding no members.
 */
using Keystave;

namespace Brightloom.Vantra.Flow.Environments;

public sealed class FullAppEnvironmentSetter : EnvironmentSetter<FullAppEnvironment>;
