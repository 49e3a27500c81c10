using Brightloom.Framework.Time;

namespace Brightloom.Framework.Tests.Time;

/// <summary>A time server that gives its answers in order, then none; without any there is no server at all.</summary>
internal sealed class FixedServer(params DateTime?[] answers) : INetworkTimeProvider
{
    private readonly Queue<DateTime?> left = new(answers);

    public bool HasServer => answers.Length > 0;

    public Task<DateTime?> GetNetworkTime() => Task.FromResult(left.TryDequeue(out DateTime? answer) ? answer : null);
}
