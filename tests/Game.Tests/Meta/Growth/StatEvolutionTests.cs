/*
 * Checks that stats bought on the loom are paid for, sold in order and felt in battle. The first
 * test taps its way through the real screens and reads the hero's numbers from the battle world.
 * The second replaces the price table with three known rows and keeps a journal of purchases and
 * stat events, whose order is part of what is checked.
 */
using Brightloom.Engine.Entities;
using Brightloom.Vantra.Battle;
using Brightloom.Vantra.Battle.Rules.Characters;
using Brightloom.Vantra.Battle.Rules.Damage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Progression;
using Brightloom.Vantra.Style.Look;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.Meta.Growth;

public sealed class StatEvolutionTests
{
    [Fact]
    public void Gold_that_is_woven_in_is_felt_in_the_next_night()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        // The first two rows cost 120 together, so 10 must be left after both.
        game.Resolve<IWallet>().Add(CurrencyExt.Of<SoftCurrency>(130), ResourceOrigin.Free);
        game.Tap(game.Loop.Scenes.All<PlaceTab>()[3]);
        game.Play(0.5);

        // The first stitch is offered by itself, and the second as soon as that is woven.
        game.Tap(game.Loop.Scenes.First<EvolveBubble>()!.FindBelow<ActionButton>()[0]);
        game.Play(1.5);
        game.Tap(game.Loop.Scenes.First<EvolveBubble>()!.FindBelow<ActionButton>()[0]);
        game.Play(1.5);
        Assert.Equal(10, (int)game.Resolve<IWallet>().GetAmountOf<SoftCurrency>());

        game.Tap(game.Loop.Scenes.All<PlaceTab>()[2]);
        game.Fight();
        World world = game.Resolve<BattleRun>().World;
        Entity hero = world.Of<PlayerTag>().Only();
        // A hero without improvements has 10 attack and 100 health, as the journal of the other
        // test begins; the two stitches add 1 and 10.
        Assert.Equal((11, 110), (world.Of<PlayerAttackReference>()[hero].Attack, world.Of<HitPoints>()[hero].MaxValue));
    }

    [Fact]
    public async Task Only_the_next_row_is_sold_and_only_to_who_has_its_level_and_its_price()
    {
        using var lobby = new TestLobby();
        lobby.Resolve<IExecutor>().LoadPlayer();
        List<StatEvolutionData> table = ((StatsEvolutionConfig)lobby.Resolve<IStatsEvolutionConfig>()).Values;
        // The list is changed in place, before the loom is resolved, so the prices below don't
        // depend on the game's own balance.
        table.Clear();
        table.AddRange(
        [
            new() { Level = 1, Stat = EvolveStatType.Atk, Amount = 5, Price = 10 },
            new() { Level = 1, Stat = EvolveStatType.Hp, Amount = 50, Price = 20 },
            new() { Level = 2, Stat = EvolveStatType.Heal, Amount = 2, Price = 30 },
        ]);
        IWallet wallet = lobby.Resolve<IWallet>();
        IPlayerStatsGetter hero = lobby.Resolve<IPlayerStatsGetter>();
        EvolveItems loom = lobby.Resolve<EvolveItems>();
        var journal = new List<string>();
        // Both events write the stats in the same form, so a purchase leaves a pair, the values
        // before and after: "10 100", then "15 100".
        hero.StatsUpdating += () => journal.Add($"{hero.Attack} {hero.Health}");
        hero.StatsUpdated += () => journal.Add($"{hero.Attack} {hero.Health}");

        await Buy(0);
        wallet.Add(CurrencyExt.Of<SoftCurrency>(1000), ResourceOrigin.Free);
        // Row 1 is refused because row 0 comes first, row 0 is sold once, then row 1 is sold, and
        // row 2 is refused for its level although there is money.
        foreach (int row in new[] { 1, 0, 0, 1, 2 })
        {
            await Buy(row);
        }

        await lobby.Resolve<IPlayerExperience>().Add(200);
        await Buy(2);
        await Buy(2);

        // Healing shows in neither number, so the pair for row 2 reads "15 150" twice.
        Assert.Equal(["row 0: no", "row 1: no", "10 100", "15 100", "row 0: yes", "row 0: no", "15 100", "15 150", "row 1: yes", "row 2: no", "15 150", "15 150", "row 2: yes", "row 2: no"], journal);
        // 1000 less 10, 20 and 30 leaves 940; refusals cost nothing.
        Assert.Equal((940, 2), ((int)wallet.GetAmountOf<SoftCurrency>(), hero.AdditionalHeal));

        // The answer is written after the purchase has ended, so it follows the pair of stats that
        // the purchase caused.
        async Task Buy(int row) => journal.Add($"row {row}: {(await loom.TryBuy(loom.ListCells()[row].Stat) ? "yes" : "no")}");
    }
}
