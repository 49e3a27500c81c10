using Keystave.Commands;

namespace Brightloom.Framework.Triggers;

/// <summary>Connects triggers with what they set off. There are none yet.</summary>
public sealed class SetUpTriggersCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
