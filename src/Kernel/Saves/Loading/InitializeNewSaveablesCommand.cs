using Keystave.Injection;
using Keystave.Saves.Scheduling;

namespace Keystave.Saves.Loading;

/// <summary>Gives the services that the save had nothing for the state of a new player.</summary>
public sealed class InitializeNewSaveablesCommand : LoadingCommand
{
    [Inject]
    private SaveProcessor SaveProcessor { get; set; } = null!;

    protected override Task<bool> Load()
    {
        SaveProcessor.InitializeComponentsWithoutSaves();
        return Task.FromResult(true);
    }
}
