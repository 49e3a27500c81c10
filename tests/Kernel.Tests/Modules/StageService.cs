/*
 * Keeps the string it was built with and remembers its disposal, so that tests can check both.
 */
namespace Keystave.Tests.Modules;

public sealed class StageService(string boundBy) : IDisposable
{
    public string BoundBy => boundBy;

    public bool IsDisposed { get; private set; }

    public void Dispose() => IsDisposed = true;
}
