using Brightloom.Engine.Tasks;

namespace Brightloom.Vantra.Flow;

/// <summary>Uncovers the screen; the next command doesn't wait for that.</summary>
public sealed class HideScreenFadeCommand(IScreenFade screenFade) : ExecutableCommand
{
    protected override void ExecuteInternal() => screenFade.Hide().Forget();
}
