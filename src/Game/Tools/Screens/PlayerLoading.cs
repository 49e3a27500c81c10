using Brightloom.Framework.Time;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>For screens that show what the player has.</summary>
internal static class PlayerLoading
{
    /// <summary>Does as much of the launch as this takes. What happens on the screen is never saved.</summary>
    public static IExecutionSequence LoadPlayer(this IExecutor executor) => executor.Execute<StartFetchingConfigsCommand>()
        .AndThen<ApplyFetchedConfigsCommand>()
        .AndThen<ValidateTimeCommand>()
        .AndThen<LoadSaveCommand>()
        .AndThen<InitializeNewSaveablesCommand>()
        .AndThen<StartSaveablesCommand>();
}
