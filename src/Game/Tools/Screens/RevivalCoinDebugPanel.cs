/*
 * Shows how many revival coins the player has, with buttons to add and to spend one. The panel is
 * built only after the player is loaded, since the amount comes from the player's state. Both
 * buttons go through the game's own services and then read the amount again.
 */
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Model;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>What the player has to bring the hero back to life, to be given and spent.</summary>
internal sealed class RevivalCoinDebugPanel : Component
{
    /// <summary>
    /// Kept in a field because it is placed once in the column and its text is changed after each
    /// press.
    /// </summary>
    private readonly Label amount = new("", TextRoles.Heading);

    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IRevival Revival { get; set; } = null!;

    [Inject]
    private IRewarder Rewarder { get; set; } = null!;

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(Show);

    private void Show()
    {
        Object.Attach(new Column(40)
        {
            Width = 640,
            Content =
            [
                new Icon("Ui/ember-coin", 200),
                amount,
                new ActionButton("Add", Add) { Width = Length.Fill },
                new ActionButton("Spend", Spend) { Width = Length.Fill },
            ],
        });
        ShowAmount();
    }

    private void Add()
    {
        // Given silently, so the new amount in the label is what shows that it worked.
        Rewarder.GiveReward(new RevivalCoinReward(1), RewardGivingOptions.Silent, new RewardsMetadata { Source = "debug" });
        ShowAmount();
    }

    private void Spend()
    {
        // The result is not looked at: if the revival is refused, the amount read afterwards is
        // simply the same as before.
        Revival.TryRevive(tryNumber: 1, episodeTry: 1);
        ShowAmount();
    }

    /// <summary>
    /// Reads the count from the service instead of keeping one here, so the label cannot drift from
    /// the real amount.
    /// </summary>
    private void ShowAmount() => amount.Text = $"{Revival.Coins}";
}
