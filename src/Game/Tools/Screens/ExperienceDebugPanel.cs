/*
 * Gives the loaded player experience, either a chosen amount or just what the next level still
 * needs. The amount moves in powers of ten, is stored in the preferences with each change and is
 * read back when the panel is shown. SetAmount is the one place that changes it, so the field, the
 * stored value and the text agree.
 */
using System.Globalization;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Flow.Lobby;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Lobby;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>Teaches the player as much as wanted, or just enough for the next level.</summary>
internal sealed class ExperienceDebugPanel : Component
{
    private const string AmountPreference = "exp_debug_panel_amount";
    private const int MaxAmountToAdd = 100000;
    private readonly Label amountText = new("", TextRoles.Value) { Width = Length.Fill };
    private int currentAmount;

    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private Preferences Preferences { get; set; } = null!;

    [Inject]
    private IPlayerExperience Experience { get; set; } = null!;

    [Inject]
    private IPlayerLevelsConfig LevelsConfig { get; set; } = null!;

    [Inject]
    private IPlayerLevelProvider LevelProvider { get; set; } = null!;

    [Inject]
    private IShopOpener Shop { get; set; } = null!;

    [Inject]
    private IWindowBuilder Windows { get; set; } = null!;

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(Show);

    private void Show()
    {
        Object.Attach(new LobbyHeader(Shop, Windows));
        Object.Attach(new Column(40)
        {
            Width = 640,
            Content =
            [
                new Row(20)
                {
                    // The buttons divide or multiply by ten within 1 and 100,000: 10 becomes 100,
                    // while 5 would become 0 and is raised to 1. At the upper limit the product is
                    // 1,000,000, which still fits an int.
                    Width = Length.Fill,
                    Content =
                    [
                        new ActionButton(icon: "Icons/Minus", clicked: () => SetAmount(Math.Max(currentAmount / 10, 1))),
                        amountText,
                        new ActionButton(icon: "Icons/Plus", clicked: () => SetAmount(Math.Min(currentAmount * 10, MaxAmountToAdd))),
                    ],
                },
                new ActionButton("Add", () => Experience.Add(currentAmount).Forget()) { Width = Length.Fill },
                new ActionButton("Next level", AddForNextLevel) { Width = Length.Fill },
            ],
        });
        // Starts with the amount of the last visit, or with 10 on the first.
        SetAmount(Preferences.GetInt(AmountPreference, 10));
    }

    private void SetAmount(int amount)
    {
        currentAmount = amount;
        Preferences.Set(AmountPreference, amount);
        amountText.Text = amount.ToString(CultureInfo.InvariantCulture);
    }

    private void AddForNextLevel()
    {
        // The highest level has no next one to look up, so the button does nothing there.
        if (!LevelProvider.IsMaxLevel)
        {
            // The levels' thresholds are totals, so what the player already has is taken off: a
            // threshold of 500 and 420 gained add 80.
            Experience.Add(LevelsConfig.GetExpForLevel(LevelProvider.Level + 1) - Experience.CurrentExperience).Forget();
        }
    }
}
