using Keystave.Commands;
using Keystave.Injection;

namespace Keystave.Saves.Loading;

/// <summary>The launch is through: from here on state is written, beginning with all of it.</summary>
public sealed class UnblockSavesCommand : ExecutableCommand
{
    [Inject]
    private ISaveContext SaveContext { get; set; } = null!;

    protected override void ExecuteInternal() => SaveContext.Unblock(SaveBlockingContext.Initial);
}
