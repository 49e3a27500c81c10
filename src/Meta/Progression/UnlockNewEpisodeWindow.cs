namespace Brightloom.Vantra.Meta.Progression;

/// <summary>Shows the player which part of the story they have just opened.</summary>
public sealed class UnlockNewEpisodeWindow(ICurrentEpisodeProvider episodes) : Window
{
    protected override Element Build()
    {
        IEpisodeInfo episode = episodes.LastOpenedEpisode;
        return new WindowPanel(Localize.Key("episode.unlocked"))
        {
            Content =
            [
                new Label($"{episode.Number}. {Localize.Key(episode.Id)}", TextRoles.Heading),
                new Label(Localize.Key("info_" + episode.Id), TextRoles.Name) { Width = Length.Fill, Wraps = true },
                new ActionButton(Localize.Key("button.ok"), Close) { Tone = ButtonTone.Call, Width = Length.Fill, Logic = [new BackButton()] },
            ],
        };
    }
}
