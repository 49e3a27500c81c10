using Brightloom.Framework.Utils.Store;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Saves;

namespace Brightloom.Vantra.RateUs;

/// <inheritdoc cref="IRateUsRunner"/>
[Saveable(typeof(IRateUsRunner), typeof(IRateUsEventsEmitter))]
public sealed class RateUsRunner(
    IRateUsConfig config, ILazyGetter<ICurrentEpisodeProvider> episodes, IWindowBuilder windows, IStoreOpener store)
    : Saveable<RateUsSaveData>, IRateUsRunner, IRateUsEventsEmitter
{
    private bool isRated;
    private int cumulativeShows;

    public event Action<RateUsResult>? RateUsCompleted;

    public async Task ShowDialog()
    {
        if (isRated || episodes.Value.LastOpenedEpisode.Number != config.EpisodeToShow)
        {
            return;
        }

        // Before the answer: who ends the game instead isn't asked again.
        isRated = true;
        cumulativeShows++;
        ScheduleSave();
        bool wantsToRate = await windows.Open<FeedbackWindow>().Answer;
        if (wantsToRate)
        {
            store.OpenPlatformStore();
        }

        RateUsCompleted.Raise(new RateUsResult(cumulativeShows, wantsToRate));
    }

    protected override RateUsSaveData Serialize() => new() { IsRated = isRated, CumulativeShows = cumulativeShows };

    protected override void Deserialize(RateUsSaveData save, DateTime lastSaveTime) =>
        (isRated, cumulativeShows) = (save.IsRated, save.CumulativeShows);
}
