using Brightloom.Engine;
using Brightloom.Engine.Tasks;
using Keystave.Commands;
using Keystave.Injection;

namespace Keystave.Saves.Loading;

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
