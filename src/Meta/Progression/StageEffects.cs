using Keystave.Commands;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Shows the player what is special about this run, and waits until they have seen it. Nothing is yet.</summary>
public sealed class TryShowEffectsWindowCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Puts what is special about this run into effect. Nothing is yet.</summary>
public sealed class ApplyEffectsCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
