namespace Brightloom.Vantra.App.Commands;

/// <summary>Keeps the screen lit while the game runs. A desktop does so by itself as long as the player touches anything.</summary>
public sealed class SetupScreenSleepTimeOutCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
