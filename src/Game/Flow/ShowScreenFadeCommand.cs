namespace Brightloom.Vantra.Flow;

/// <summary>Complete when the screen is covered.</summary>
public sealed class ShowScreenFadeCommand(IScreenFade screenFade) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(screenFade.Show());
}
