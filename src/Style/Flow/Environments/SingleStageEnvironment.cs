using Keystave;

namespace Brightloom.Vantra.Flow.Environments;

/// <summary>One stage that a developer started by itself.</summary>
public sealed class SingleStageEnvironment : IEnvironment;
