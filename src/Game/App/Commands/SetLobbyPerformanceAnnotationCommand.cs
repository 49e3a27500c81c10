using Brightloom.Vantra.Analytics.Performance;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.App.Commands;

/// <summary>Has all that is measured from now on count as time in the lobby.</summary>
public sealed class SetLobbyPerformanceAnnotationCommand(IGamePerformanceTuner tuner, ICurrentEpisodeProvider episodes) : ExecutableCommand
{
    protected override void ExecuteInternal() =>
        tuner.SetAnnotation(new PerformanceAnnotation(episodes.CurrentSelectedEpisode.Number, 0, PerformanceState.Lobby));
}
