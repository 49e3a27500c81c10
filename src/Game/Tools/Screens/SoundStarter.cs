using Brightloom.Engine.Scenes;
using Brightloom.Framework.Sound;
using Keystave.Commands;
using Keystave.Injection;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>Lets a developer screen be heard, which the launch does for the game.</summary>
internal sealed class SoundStarter : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    protected override void OnCreated() => Executor.Execute<PrepareSoundCommands>();
}
