/*
 * Rewrites save components during loading so that the player seems to have reached the episode set
 * in SkipEpisodesLauncherOption. The processor reads that option once, when it is created, and
 * sends existing and new components through the same Process. Without a chosen episode each
 * component stays as it is; otherwise the session, progression and tutorial data are changed and
 * other kinds pass untouched.
 */
using Brightloom.Framework.FirstSession;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tutorial;
using Brightloom.Vantra.Tutorial.FirstNight;
using Keystave.Saves;

namespace Brightloom.Vantra.Tools.Launcher;

/// <summary>Turns the save that is being loaded into that of a player who came to the episode chosen in the launcher.</summary>
internal sealed class SkipTillEpisodeSaveProcessor(
    ILauncherOptionsHolder options, TimeProvider time, ITutor tutor, IMetaFeatureRegistry features) : ISaveComponentsProcessor
{
    /// <summary>
    /// Null when the option is missing, not ticked or holds a number below 1.
    /// </summary>
    private readonly int? target = options.Get<SkipEpisodesLauncherOption>()?.Episode;

    public Priority Priority => Priority.Simple;

    public void ProcessExistingComponent(SaveComponent saveComponent) => Process(saveComponent);

    public void ProcessNewComponent(SaveComponent saveComponent) => Process(saveComponent);

    private void Process(SaveComponent save)
    {
        if (target is not { } episode)
        {
            return;
        }

        switch (save)
        {
            case FirstSessionSaveData session:
                // The first session is put one day back and counted as over, so the player isn't
                // taken for a new one.
                session.FirstSessionTime = time.GetUtcNow().UtcDateTime.AddDays(-1);
                session.StartupAmount = 1;
                session.SessionsAmount = 1;
                break;
            case EpisodesProgressionSaveData progress:
                progress.Stage = episode;
                break;
            case TutorialSaveData tutorials:
                // Features that unlock in the chosen episode count as met too: for episode 3 those
                // of 1, 2 and 3 are in, those of 4 are not.
                HashSet<string> met = [.. features.GetAll<IEpisodeDependentFeature>().Where(feature => feature.UnlockInEpisode <= episode).Select(feature => feature.Id)];
                // Replaces the whole list, so tutorials completed beyond these are forgotten.
                tutorials.CompletedTutorials = [.. tutor.GetAll<ILobbyTutorial>(tutorial => met.Contains(tutorial.Feature)).Select(tutorial => tutorial.Id), TutorialEpisode.Name];
                break;
        }
    }
}

/// <summary>Starts the game as if the player had come to a later episode.</summary>
[Install]
internal sealed class SkipEpisodesLauncherOption : LauncherOption<LauncherTextItem>
{
    public override bool IsOptional => true;

    /// <summary>Null when the player's own progress counts.</summary>
    public int? Episode => Item is { IsEnabled: true, IntValue: > 0 and var episode } ? episode : null;

    protected override LauncherTextItem CreateItem() => new()
    {
        Id = "episodes_skip",
        Description = "Episode to jump to",
        EnablerDescription = "Skip till some episode",
        DefaultValue = "1",
        IsNumber = true,
    };
}
