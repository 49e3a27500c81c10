using Brightloom.Engine.Ui.Controls;
using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Storefront.Chests;

namespace Brightloom.Vantra.Tutorial.Lobby;

/// <summary>The first chest is on the house, and holds something for the hero to wear.</summary>
[Tutorial]
internal sealed class ShopTutorial(ITutorialLobbyConfig config, SceneHost scenes) : LobbyTutorial("shop")
{
    private const string Chest = "chest_silver";

    public override Priority Priority => Priority.Highest;

    public override bool BlocksSave => true;

    protected override void PrepareSteps()
    {
        AddStep("Shop unlocked", "shop_unlocked").Announce(Feature).WithAction(new EnsureCurrencyAmountAction<SilverKey>(1));
        AddTap("Shop button", "shop_open", "shop_button");
        AddStep("Fill the chest", "preset", isTechnical: true).WithAction(PrepareChest);
        AddTap("Open silver supply", "chest_open", Chest);
    }

    private void PrepareChest()
    {
        scenes.All<ShopChestView>().Find(view => view.ChestId == Chest)?.SetPreset(config.PresetEquipment);

        // The player may have looked at the lower shelves before.
        Element button = scenes.GetAnchor(Chest).Element;
        button.FindAbove<ScrollView>()?.ScrollTo(button, seconds: 0);
    }
}
