/*
 * Subscribes the load time tracker to window and pause events when executed.
 */
using Keystave.Commands;

namespace Brightloom.Framework.FirstSession;

public sealed class StartLoadingTrackingCommand(ILoadTimeTracker tracker) : ExecutableCommand
{
    protected override void ExecuteInternal() => tracker.StartTracking();
}
