using Brightloom.Framework.Connectivity;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Progression;
using Keystave;

namespace Brightloom.Vantra.Tutorial;

/// <summary>The tutorial that a new player begins with, before they see the lobby.</summary>
public interface IFirstSessionTutorial : ITutorial;

/// <summary>Introduces a place of the lobby as soon as it is unlocked.</summary>
public interface ILobbyTutorial : ITutorial
{
    /// <summary>The id of its feature.</summary>
    string Feature { get; }

    /// <summary>Without a connection it waits for another time.</summary>
    bool RequireConnection { get; }

    /// <summary>Without a connection its place is there before it, as it is of use then too.</summary>
    bool ShowsPlaceOffline { get; }
}

/// <summary>Starts by itself in the middle of a run.</summary>
public interface IEpisodeTutorial : ITutorial
{
    event Action<ITutorial>? TutorialTriggered;
}

/// <summary>Says what the player is to be shown now. Here all of it can be switched off.</summary>
internal sealed class DueTutorials(
    ITutor tutor,
    IFeatureSet features,
    IProgressionStatisticsHolder runs,
    ICurrentEpisodeProvider story,
    ITutorialEpisodeConfig episode,
    ITutorialLobbyConfig lobby,
    IMetaFeatureSet unlocked,
    IConnectivityChecker connectivity)
{
    /// <summary>Also for who was cut off before it began; who was cut off later only gets its reward.</summary>
    public IFirstSessionTutorial? ForFirstSession =>
        tutor.Get<IFirstSessionTutorial>(tutorial => AreOn && episode.Enabled && !tutor.IsRewarded(tutorial) && HasNeverPlayed);

    public IReadOnlyList<IEpisodeTutorial> ForRun => [.. tutor.GetAll<IEpisodeTutorial>(_ => AreOn && episode.Enabled)];

    /// <summary>The most urgent first.</summary>
    public IReadOnlyList<ILobbyTutorial> ForLobby =>
        [.. tutor.GetAll<ILobbyTutorial>(tutorial => AreOn && lobby.Enabled && unlocked.IsUnlocked(tutorial.Feature))];

    /// <summary>Their places aren't there before.</summary>
    public IEnumerable<ILobbyTutorial> WithSecrets =>
        ForLobby.Where(tutorial => !tutorial.ShowsPlaceOffline || connectivity.IsConnected());

    private bool HasNeverPlayed => runs.TotalEpisodesTries == 0 && story.LastOpenedEpisode.Number == 1;

    private bool AreOn => features.GetFeature<TutorialFeature>() is not { IsSuspended: true };
}

/// <summary>For developers, and for whatever plays by itself: the game begins in the lobby, and nothing there explains itself.</summary>
[Install]
public sealed class TutorialsLauncherOption : LauncherOption<LauncherCheckboxItem>
{
    [Inject]
    private IFeatureSet Features { get; set; } = null!;

    /// <summary>For a start without the launcher.</summary>
    public static PreservedLauncherOptions Off()
    {
        var option = new TutorialsLauncherOption();
        ((LauncherCheckboxItem)option.GetItem()).Value = false;
        return new PreservedLauncherOptions([option]);
    }

    protected override LauncherCheckboxItem CreateItem() => new() { Id = "tutorials", Description = "Tutorials", Value = true };

    protected override void Apply(LauncherCheckboxItem chosen)
    {
        if (!chosen.Value)
        {
            Features.GetFeature<TutorialFeature>()!.SetSuspendedTo(true);
        }
    }
}
