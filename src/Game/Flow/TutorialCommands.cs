namespace Brightloom.Vantra.Flow;

/// <summary>Plays the tutorial instead of going on to the lobby, in a player's first session. There is none yet.</summary>
public sealed class TryStartTutorialOnFistSessionCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Plays the lobby's tutorials that are due. There are none yet.</summary>
public sealed class TryStartTutorialInLobbyCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Gives what completed tutorials still owe. There are none yet.</summary>
public sealed class TryGivePendingTutorialRewards : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}

/// <summary>Hides what a tutorial is about to introduce. There are none yet.</summary>
public sealed class HideFeatureAnchorBeforeTutorialCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
