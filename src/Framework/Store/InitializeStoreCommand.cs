using Keystave.Commands;

namespace Brightloom.Framework.Store;

/// <summary>Prepares the in-app store. The game sells nothing yet.</summary>
public sealed class InitializeStoreCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
