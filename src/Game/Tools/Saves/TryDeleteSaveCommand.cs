using Keystave.Commands;

namespace Brightloom.Vantra.Tools.Saves;

/// <summary>Deletes the save for a developer who asked for it. Nobody can ask yet.</summary>
public sealed class TryDeleteSaveCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
