/*
 * Builds the window that presents the last opened episode: a veil, rays behind a column of texts
 * and preview, and a button that closes it. The episode is read when the content is built, not
 * when the window is created.
 */
using System.Numerics;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Shows the player which part of the story they have just opened.</summary>
public sealed class UnlockNewEpisodeWindow(ICurrentEpisodeProvider episodes) : Window
{
    private readonly Rays rays = new(1700, Palette.LanternLight.Fade(0.4f)) { Offset = new Vector2(0, -190) };

    protected override Element Build()
    {
        // After the last listed episode this may be the one coming soon. Only the title checks for
        // that; the number, name and description come from the same fields either way, so its Id
        // needs texts too, both plain and with "info_" in front.
        IEpisodeInfo episode = episodes.LastOpenedEpisode;
        return new Element
        {
            Width = Length.Fill,
            Height = Length.Fill,
            Logic = [new PlaySoundOnStart("level_achieved")],
            Content =
            [
                new Veil(),
                rays,
                new Column(40)
                {
                    Content =
                    [
                        new Label(Localize.Key(episode.IsComingSoon ? "episode.allWon" : "episode.unlocked"), TextRoles.Title) { Width = 940 },
                        new EpisodePreview(episode),
                        new Header($"{episode.Number}. {Localize.Key(episode.Id)}") { Margin = new Edges(0, -100, 0, 0) },
                        new Label(Localize.Key("info_" + episode.Id), TextRoles.Name) { Width = 860, Wraps = true, LineSpacing = 1.1f },
                        new ActionButton(Localize.Key("button.ok"), Close) { Tone = ButtonTone.Call, Width = 620, Logic = [new BackButton()] },
                    ],
                },
            ],
        };
    }
}
