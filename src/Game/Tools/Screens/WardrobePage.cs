/*
 * Opens the lobby on the equipment tab for a loaded player, with a wardrobe filled by a fixed
 * recipe. Show runs only once the player is loaded, fills the inventory if any items are wanted,
 * sets the tab and then adds the lobby page. Fill gives drafts, materials and coins first, then
 * makes the items and puts a few of them on.
 */
using Brightloom.Engine.Maths;
using Brightloom.Vantra.Flow.Lobby;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Equipment;
using Brightloom.Vantra.Meta.Equipment.Materials;
using Brightloom.Vantra.Meta.Equipment.Outfit;
using Brightloom.Vantra.Meta.Lobby;

namespace Brightloom.Vantra.Tools.Screens;

/// <summary>The lobby at the wardrobe of a player who owns so many items.</summary>
internal sealed class WardrobePage(GameLoop loop, int items) : Component
{
    [Inject]
    private IExecutor Executor { get; set; } = null!;

    [Inject]
    private IInventory Inventory { get; set; } = null!;

    [Inject]
    private IEquipmentFactory Factory { get; set; } = null!;

    [Inject]
    private IOutfit Outfit { get; set; } = null!;

    [Inject]
    private IDraftsHolder Drafts { get; set; } = null!;

    [Inject]
    private IMaterialsHolder Materials { get; set; } = null!;

    [Inject]
    private IWallet Wallet { get; set; } = null!;

    [Inject]
    private ILobbyTabsSwitcher Tabs { get; set; } = null!;

    protected override void OnCreated() => Executor.LoadPlayer().AndThen(Show);

    private void Show()
    {
        // With 0 items the whole of Fill is skipped, so there are no drafts, materials or coins
        // from here either.
        if (items > 0)
        {
            Fill();
        }

        Tabs.SetReturningTab(LobbyTabType.Equip);
        Object.Add(new LobbyPage(loop.Ui));
    }

    /// <summary>The same things each time; the better they are, the fewer.</summary>
    private void Fill()
    {
        // All random values below come from this one generator, so adding, dropping or reordering
        // a draw changes the items after it.
        var rng = new Rng(5);
        foreach (EquipmentType type in Enum.GetValues<EquipmentType>())
        {
            Drafts.Add(type, 12);
            Materials.Add(type, EquipmentGrade.Excellent, 1);
        }

        Wallet.Add(CurrencyExt.Of<SoftCurrency>(2500), ResourceOrigin.Free);
        for (int i = 0; i < items; i++)
        {
            // The cube pushes rolls towards 0: a roll of 0.5 gives 12 * 0.125 = 1.5, so grade 1,
            // and anything below about 0.437 gives grade 0. The limit of 0.999 gives 11.96, so the
            // grade stays within 0 to 11.
            var grade = (EquipmentGrade)(int)(12 * MathF.Pow(rng.NextFloat(0, 0.999f), 3));
            IEquipmentItem item = Factory.Prepare(grade, (EquipmentType)(i % 6), rng.NextInt(0, EquipmentExtensions.Sets) + 1, rng.NextInt(1, 10));
            Inventory.Add(item, AddingType.Debug);
            // Items 1 to 5 have types 1 to 5, so no two of them share a type. Item 0 stays in the
            // inventory, and with a single item nothing is put on.
            if (i is > 0 and < 6)
            {
                Outfit.PutOn(item);
            }
        }
    }
}
