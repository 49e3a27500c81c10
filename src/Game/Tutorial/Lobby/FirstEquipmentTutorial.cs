using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Tutorial.Lobby;

/// <summary>The hero puts on his first piece, and goes to try it.</summary>
[Tutorial]
internal sealed class FirstEquipmentTutorial(IInventory inventory, IOutfit outfit) : LobbyTutorial("equipment")
{
    public override bool BlocksSave => true;

    protected override void PrepareSteps()
    {
        AddStep("Equipment unlocked", "equipment_unlocked").Announce(Feature);
        if (outfit.GetAll().Any() || inventory.Items.Count == 0)
        {
            // Who has dressed him before needs no help, and must not be led to change what is good.
            return;
        }

        AddTap("Equipment button", "equipment_open", "equipment_button");
        AddTap("Show equipment", "item_open", "equipment");
        AddTap("Equip button", "item_equip", "equip");
        AddStep("Equip popup", "popup", isTechnical: true)
            .WithWindow<BlockInteractionWindow>(manualClose: true)
            .WithWindow<TutorialDartWindow>(manualClose: true)
            .WithAction(new WaitForDartWindowAction())
            .CloseWindow<BlockInteractionWindow>();
        AddTap("Fight button", "fight_open", "fight").CloseWindow<TutorialDartWindow>();
        AddTap("Play button", "start_episode", "play");
    }
}
