using Keystave;

namespace Brightloom.Vantra.Flow.Environments;

/// <summary>The whole game, with its lobby.</summary>
public sealed class FullAppEnvironment : IEnvironment;
