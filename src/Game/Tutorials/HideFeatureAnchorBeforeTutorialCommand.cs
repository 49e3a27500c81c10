namespace Brightloom.Vantra.Tutorials;

/// <summary>Hides what a tutorial is about to introduce. There are none yet.</summary>
public sealed class HideFeatureAnchorBeforeTutorialCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
