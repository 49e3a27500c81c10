using Brightloom.Vantra.Style.Audio;
using Keystave;

namespace Brightloom.Vantra.Flow.Environments;

/// <summary>The whole game, with its lobby.</summary>
public sealed class FullAppEnvironment : IEnvironment;

public sealed class FullAppEnvironmentSetter : EnvironmentSetter<FullAppEnvironment>;

/// <summary>One stage that a developer started by itself.</summary>
public sealed class SingleStageEnvironment : IEnvironment;

public sealed class SingleStageEnvironmentSetter : EnvironmentSetter<SingleStageEnvironment>;

/// <summary>Fights without picture and sound, to learn how hard they are.</summary>
public sealed class SimulationStageEnvironment : ISilentEnvironment;

public sealed class SimulationStageEnvironmentSetter : EnvironmentSetter<SimulationStageEnvironment>;
