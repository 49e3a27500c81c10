using Brightloom.Vantra.Stage;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Everybody is at the beginning: nothing opens another episode yet.</summary>
internal sealed class FirstEpisode(IStagesRegistry stages) : ICurrentEpisodeProvider
{
    public IEpisodeInfo LastOpenedEpisode { get; } = new EpisodeInfo(1, stages.Levels[0].Name);

    public IEpisodeInfo CurrentSelectedEpisode => LastOpenedEpisode;
}
