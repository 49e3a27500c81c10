using Brightloom.Framework.Sound;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>Gives a developer screen its texts and sounds, as the launch does for the game. Other languages: start with LANG=de.</summary>
internal sealed class ScreenStarter : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    protected override void OnCreated() => Executor.Execute<LoadLocalizationCommand>().AndThen<PrepareSoundCommands>();
}
