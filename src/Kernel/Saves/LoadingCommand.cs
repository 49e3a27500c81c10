using Brightloom.Engine.Tasks;
using Keystave.Commands;
using Keystave.Injection;

namespace Keystave.Saves;

/// <summary>
/// A step between the files and the running services. After an error it tells the player and never completes: saves stay
/// blocked, so half a state can't replace the files.
/// </summary>
public abstract class LoadingCommand : ExecutableCommand
{
    [Inject]
    private SaveNotices Notices { get; set; } = null!;

    protected sealed override void ExecuteInternal()
    {
        Retain();
        Run().Forget();
    }

    /// <summary>False when the launch must stop here.</summary>
    protected abstract Task<bool> Load();

    private async Task Run()
    {
        try
        {
            if (!await Load())
            {
                return;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Critical error occured during save applying");
            Notices.Tell(SaveNotice.CannotLoad);
            return;
        }

        ReleaseAndComplete();
    }
}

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

/// <summary>The launch is through: from here on state is written, beginning with all of it.</summary>
public sealed class UnblockSavesCommand : ExecutableCommand
{
    [Inject]
    private ISaveContext SaveContext { get; set; } = null!;

    protected override void ExecuteInternal() => SaveContext.Unblock(SaveBlockingContext.Initial);
}
