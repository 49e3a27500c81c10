namespace Brightloom.Vantra.App.Commands;

/// <summary>Waits for entities that come with the loaded scenes. Ours are built in the moment a scene is loaded.</summary>
public sealed class WaitForSubsceneLoadCommand : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
    }
}
