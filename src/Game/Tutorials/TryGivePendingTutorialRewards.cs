namespace Brightloom.Vantra.Tutorials;

/// <summary>Gives what completed tutorials still owe. There are none yet.</summary>
public sealed class TryGivePendingTutorialRewards : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
