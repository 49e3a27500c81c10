/*
 * Presents a reached level: the rewarder passes the level and its pending rewards as Options, and
 * this class hands the base show a title, the rewards and an occasion built around the level
 * number. The rewarder waits for the window to close before it gives the rewards, so nothing is
 * granted from here.
 */
using System.Globalization;
using System.Numerics;
using Brightloom.Engine.Drawing;
using Brightloom.Vantra.Meta.Rewards.Presentation;
using Brightloom.Vantra.Style.Audio;

namespace Brightloom.Vantra.Meta.Experience;

/// <summary>Celebrates a new level with what it brings.</summary>
internal sealed class LevelUpWindow(Screen screen, IPictures pictures) : RewardsShow<LevelUpWindow.Options>(screen, pictures)
{
    protected override IReadOnlyList<Reward> Rewards => WindowOptions.Rewards;

    protected override string Title => Localize.Key("levelup.header");

    protected override Element BuildOccasion() => new Column
    {
        Logic = [new PlaySoundOnStart("level_achieved")],
        Content =
        [
            new Element
            {
                Content =
                [
                    new Icon("Ui/star@4", 360),
                    new Label(WindowOptions.Level.ToString(CultureInfo.InvariantCulture), TextRoles.Title with { Size = 124 })
                    {
                        Offset = new Vector2(0, 12),
                    },
                ],
            },
            new Label(Localize.Key("levelup.description", WindowOptions.Level), TextRoles.Name) { Width = 780, Wraps = true },
        ],
    };

    /// <summary>
    /// The rewarder fills this from the pending pack itself, so what is shown is what it gives
    /// after closing.
    /// </summary>
    public sealed record Options(int Level, IReadOnlyList<Reward> Rewards) : IWindowOptions<LevelUpWindow>;
}
