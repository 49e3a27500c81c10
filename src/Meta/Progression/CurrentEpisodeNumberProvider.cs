using Brightloom.Vantra.Battle.Stage;

namespace Brightloom.Vantra.Meta.Progression;

/// <inheritdoc cref="ICurrentEpisodeNumberProvider"/>
internal sealed class CurrentEpisodeNumberProvider(
    ICurrentEpisodeProvider episodes, IStageSelector stages, IReadOnlyList<ICurrentEpisodeNumberForModeProcessor> processors)
    : ICurrentEpisodeNumberProvider
{
    public int GetCurrentEpisodeNumber() =>
        stages.Stage is { } stage
        && processors.OrderByDescending(processor => processor.Priority).FirstOrDefault(processor => processor.CanProcess(stage.Mode)) is { } special
            ? special.Process(stage)
            : episodes.CurrentSelectedEpisode.Number;
}
