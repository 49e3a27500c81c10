using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.Sound;
using Brightloom.Framework.Time;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>Gives a developer screen its texts and sounds, as the launch does for the game. Other languages: start with LANG=de.</summary>
internal sealed class ScreenStarter : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    protected override void OnCreated() => Executor.Execute<LoadLocalizationCommand>().AndThen<PrepareSoundCommands>();
}

/// <summary>For screens that show what the player has.</summary>
internal static class PlayerLoading
{
    /// <summary>Does as much of the launch as this takes. What happens on the screen is never saved.</summary>
    public static IExecutionSequence LoadPlayer(this IExecutor executor) => executor.Execute<ApplyLocalOnlyConfigsCommand>()
        .AndThen<ProcessLauncherOptionsCommand>()
        .AndThen<StartFetchingConfigsCommand>()
        .AndThen<ApplyFetchedConfigsCommand>()
        .AndThen<ValidateTimeCommand>()
        .AndThen<LoadSaveCommand>()
        .AndThen<InitializeNewSaveablesCommand>()
        .AndThen<StartSaveablesCommand>();
}
