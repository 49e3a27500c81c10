/*
 * Shows the number, name and description of the selected episode, and builds them anew whenever
 * the progression of stages changes. The subscription lasts from OnCreated to OnDestroyed.
 */
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Flow.Lobby;

/// <summary>Tells which episode the next run plays.</summary>
internal sealed class CurrentEpisodePanel : Component
{
    private Column? content;

    [Inject]
    private ICurrentEpisodeProvider Episodes { get; set; } = null!;

    [Inject]
    private IEpisodesProgressionEventsEmitter Progress { get; set; } = null!;

    protected override void OnCreated()
    {
        Progress.StagesProgressionChanged += Show;
        Show();
    }

    protected override void OnDestroyed() => Progress.StagesProgressionChanged -= Show;

    /// <summary>
    /// The event's argument isn't used: the provider is asked again each time.
    /// </summary>
    private void Show(int lastOpened) => Show();

    private void Show()
    {
        IEpisodeInfo episode = Episodes.CurrentSelectedEpisode;
        // The old column goes first, or the texts would stand there twice. On the first call there
        // is none.
        content?.Destroy();
        // The episode's id is itself the key of its name, and with "info_" before it the key of
        // its description.
        content = Object.Attach(new Column(4)
        {
            Content =
            [
                new Label(Localize.Key("lobby.battle.episode", episode.Number), TextRoles.Value) { Color = Palette.Gold },
                new Header(Localize.Key(episode.Id)),
                new Label(Localize.Key("info_" + episode.Id), TextRoles.SmallValue) { Width = 800, Wraps = true },
            ],
        });
    }
}
