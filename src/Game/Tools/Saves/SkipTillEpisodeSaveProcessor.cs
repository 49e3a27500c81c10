/*
 * Changes save components during loading to fit the episode chosen in SkipEpisodesLauncherOption.
 * New and existing components take the same path through Process, which leaves them alone when no
 * episode is set.
 */
using Brightloom.Framework.FirstSession;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Tools.Launcher;
using Keystave.Saves;

namespace Brightloom.Vantra.Tools.Saves;

/// <summary>Turns the save that is being loaded into that of a player who came to the episode chosen in the launcher.</summary>
internal sealed class SkipTillEpisodeSaveProcessor(ILauncherOptionsHolder options, TimeProvider time) : ISaveComponentsProcessor
{
    /// <summary>
    /// Read once on creation, so a later change of the option has no effect on this processor.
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
            // One session that began a day ago, so the player counts as one who has been here
            // before.
            case FirstSessionSaveData session:
                session.FirstSessionTime = time.GetUtcNow().UtcDateTime.AddDays(-1);
                session.StartupAmount = 1;
                session.SessionsAmount = 1;
                break;
            case EpisodesProgressionSaveData progress:
                progress.Stage = episode;
                break;
        }
    }
}
