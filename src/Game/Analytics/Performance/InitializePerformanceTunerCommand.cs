using Brightloom.Engine.Tasks;
using Keystave.Commands;

namespace Brightloom.Vantra.Analytics.Performance;

/// <summary>Holds the launch until the tuner runs.</summary>
public sealed class InitializePerformanceTunerCommand(IGamePerformanceTuner tuner) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        Retain();
        Initialize().Forget();
    }

    private async Task Initialize()
    {
        try
        {
            await tuner.Initialize();
        }
        finally
        {
            // Nobody is to be kept from playing because their speed can't be measured.
            ReleaseAndComplete();
        }
    }
}
