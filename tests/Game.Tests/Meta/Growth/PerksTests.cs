/*
 * Checks that perks are sold by level and work in battle. The first test buys one through
 * EvolveItems in a whole game, before and after the player has the experience, and then fights to
 * see its bonus. The second needs just a lobby and compares the configured perks with the effects
 * that are made for them.
 */
using Brightloom.Framework.Alerter;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Battle.Effects;
using Brightloom.Vantra.Battle.Rules.Skills;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Tools.Screens;
using Keystave.Commands;

namespace Brightloom.Vantra.Tests.Meta.Growth;

public sealed class PerksTests
{
    [Fact]
    public async Task A_perk_is_bought_once_its_level_is_reached_and_helps_in_every_run()
    {
        using var game = new TestGame();
        game.WaitForLobby();
        EvolveItems loom = game.Resolve<EvolveItems>();
        // Rows without a perk give null here, and OfType drops them.
        EvolveScrollCellItem[] perks = [.. loom.ListCells().Select(row => row.Perk).OfType<EvolveScrollCellItem>()];
        Assert.Equal(5, perks.Length);

        // The price is paid in beforehand, so the refusal that follows comes from the level and
        // not from an empty wallet.
        game.Resolve<IWallet>().Add(CurrencyExt.Of<Atom>(100), ResourceOrigin.Free);
        Assert.False(await loom.TryBuy(perks[0]));
        Assert.True(game.Resolve<IAlertProvider>().CanBeAlerted("Perks"));

        _ = game.Resolve<IPlayerExperience>().Add(1600);
        Assert.True(await loom.TryBuy(perks[0]));
        Assert.False(await loom.TryBuy(perks[0]));
        Assert.False(await loom.TryBuy(perks[1]));

        // The levels are celebrated first.
        game.PlayUntil(() => game.Resolve<IPlayerExperience>().WhenSeen().IsCompleted || TryClose());
        game.Fight();
        Assert.Equal(10, game.Resolve<HealBoosterValue>().Addition);

        // Closes the windows as a side effect and returns false, so that the waiting ends only
        // when the levels have been seen.
        bool TryClose()
        {
            game.Resolve<IWindowCloser>().CloseAllWindows();
            return false;
        }
    }

    [Fact]
    public void Every_perk_has_its_effect_and_they_hold_for_one_run_each()
    {
        using var lobby = new TestLobby();
        lobby.Resolve<IExecutor>().LoadPlayer();
        IEffectsConfig effects = lobby.Resolve<IEffectsConfig>();

        Assert.All(lobby.Resolve<IPerksEvolutionConfig>().AllPerks, perk => Assert.IsType<Perk>(effects.Get(perk.Id), exactMatch: false));
        // Two requests give two objects, so what a perk remembers in one run can't reach the next.
        Assert.NotSame(effects.Get("frenzy"), effects.Get("frenzy"));
        Assert.Throws<ArgumentException>(() => effects.Get("rain"));
    }
}
