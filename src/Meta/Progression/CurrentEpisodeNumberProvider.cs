using Brightloom.Vantra.Battle.Rules.Run;

namespace Brightloom.Vantra.Meta.Progression;

public interface ICurrentEpisodeNumberProvider
{
    /// <summary>Which episode the running stage counts as, or the one that the next run plays.</summary>
    int GetCurrentEpisodeNumber();
}

/// <summary>Every service bound to this may say which episode the stages of a special mode count as.</summary>
public interface ICurrentEpisodeNumberForModeProcessor : IHandler<BattleMode>
{
    int Process(StageData stage);
}

/// <inheritdoc cref="ICurrentEpisodeNumberProvider"/>
internal sealed class CurrentEpisodeNumberProvider(
    ICurrentEpisodeProvider episodes, IStageSelector stages, IReadOnlyList<ICurrentEpisodeNumberForModeProcessor> processors)
    : ICurrentEpisodeNumberProvider
{
    public int GetCurrentEpisodeNumber() =>
        stages.Stage is { } stage && processors.FindFor(stage.Mode) is { } special
            ? special.Process(stage)
            : episodes.CurrentSelectedEpisode.Number;
}
