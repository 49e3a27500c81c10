using Keystave.Injection;
using Keystave.Saves.Scheduling;

namespace Keystave.Saves.Loading;

/// <summary>Starts all saveable services side by side, when each of them has its state, and waits for them.</summary>
public sealed class StartSaveablesCommand : LoadingCommand
{
    [Inject]
    private SaveProcessor SaveProcessor { get; set; } = null!;

    protected override async Task<bool> Load()
    {
        await SaveProcessor.StartAll();
        return true;
    }
}
