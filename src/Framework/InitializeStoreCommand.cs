using Keystave.Commands;

namespace Brightloom.Framework;

/// <summary>Prepares the in-app store. The game sells nothing yet.</summary>
public sealed class InitializeStoreCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
