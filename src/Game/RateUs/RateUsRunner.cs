using Brightloom.Framework.Analytics;
using Brightloom.Framework.Utils;
using Brightloom.Vantra.Meta.Progression;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.RateUs;

/// <summary>Asks for a rating, once in the player's life.</summary>
public interface IRateUsRunner
{
    /// <summary>Ends when the player has answered, or at once when it isn't time to ask.</summary>
    Task ShowDialog();
}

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

public sealed class RateUsSaveData : SaveComponent
{
    public override string Name => "RateUs";

    /// <summary>The player was asked, whatever they answered.</summary>
    public bool IsRated { get; set; }

    public int CumulativeShows { get; set; }
}

[Config("rate_us", typeof(RateUsConfig))]
public interface IRateUsConfig
{
    /// <summary>The player is asked when this is the last episode they opened.</summary>
    int EpisodeToShow { get; }
}

public sealed class RateUsConfig : ConfigFile, IRateUsConfig
{
    public int EpisodeToShow { get; set; }
}

/// <summary>Holds the way into the lobby until the player has answered, and not a moment longer when asking fails.</summary>
public sealed class TryShowRateUsCommand(IRateUsRunner rateUs) : ExecutableCommand
{
    protected override void ExecuteInternal() => CompleteAfter(rateUs.ShowDialog(), isOptional: true);
}

/// <summary>Tells how the player answered.</summary>
public interface IRateUsEventsEmitter
{
    event Action<RateUsResult>? RateUsCompleted;
}

/// <param name="CumulativeShows">How often the player was asked so far.</param>
/// <param name="Status">Whether they chose to rate.</param>
public readonly record struct RateUsResult(int CumulativeShows, bool Status);

[AnalyticsEventRouter]
public sealed class RateUsAnalyticsRouter : BaseAnalyticsEventRouter
{
    public RateUsAnalyticsRouter(IRateUsEventsEmitter rateUs) => rateUs.RateUsCompleted += result => Report(() =>
        Analytics.TrackGameEvent("rate_us_confirm", new Dictionary<string, object?>
        {
            ["cumul_shows"] = result.CumulativeShows,
            ["status"] = result.Status.ToZeroOneFlag(),
        }));
}
