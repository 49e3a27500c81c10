/*
 * Runs Ticked at every Tick; with no handler nothing happens.
 */
namespace Keystave.Tests.Modules;

public sealed class TickingService : ITickable
{
    public Action? Ticked { get; set; }

    public void Tick() => Ticked?.Invoke();
}
