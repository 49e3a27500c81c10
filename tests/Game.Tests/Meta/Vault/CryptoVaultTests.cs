/*
 * Claims rewards from a vault whose drawers are found by column and stage, through the vault
 * itself, by keyboard and after a payment. The constructor fills the config, sets the player's
 * level and opens the cheap column, so the tests start from the same state. Collect claims one
 * drawer and clears the rewards window away, and Gems shows what came of it. The test with a real
 * price uses a game of its own with play money.
 */
using Brightloom.Engine.Input;
using Brightloom.Framework.Localization;
using Brightloom.Framework.UI;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Rewards.Presentation;
using Brightloom.Vantra.Meta.Vault;
using Brightloom.Vantra.Style.Dialogs;
using Keystave.Configuration;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Vault;

/// <summary>Rows at the player's levels 1, 3, 5 and 10, with 5, 10 and 20 gems; the player is at level 7 and has the cheap column.</summary>
public sealed class CryptoVaultTests : IDisposable
{
    private readonly TestLobby lobby = new();
    private readonly ICryptoVault vault;

    public CryptoVaultTests()
    {
        // Stages go in ascending order, because a smaller one would begin another vault. Free and
        // Cheap hold gems and Expensive holds only gold, so a gem count tells the columns apart.
        foreach ((int stage, int level) in new[] { (1, 1), (2, 3), (3, 5), (4, 10) })
        {
            Rows.Process(new CryptoVaultRewardConfig { Stage = stage, Level = level, FreeGems = 5, CheapGems = 10, CheapGold = 99, ExpensiveGold = 20 });
        }

        var offers = ((CryptoVaultConfig)lobby.Resolve<ICryptoVaultConfig>()).CryptoVaultPacks.Values;
        offers.AddRange([new CryptoVaultOfferConfig { InAppId = "cheap" }, new CryptoVaultOfferConfig { InAppId = "expensive" }]);
        LevelUpTo(7);
        vault = lobby.Resolve<ICryptoVault>();
        vault.OpenColumn(0, CryptoVaultColumnType.Cheap);
    }

    private ICsvConfigFile Rows => ((CryptoVaultConfig)lobby.Resolve<ICryptoVaultConfig>()).CryptoVaultRewards;

    public void Dispose() => lobby.Dispose();

    [Theory]
    [InlineData(CryptoVaultColumnType.Free, 3, 5, null)]
    [InlineData(CryptoVaultColumnType.Cheap, 1, 10, null)]
    [InlineData(CryptoVaultColumnType.Expensive, 1, 0, "floating.text.crypto.vault")]
    [InlineData(CryptoVaultColumnType.Expensive, 4, 0, "floating.text.locked")]
    [InlineData(CryptoVaultColumnType.Free, 2, 0, "floating.text.claimed")]
    public void A_drawer_gives_what_it_holds_once_or_says_why_not(CryptoVaultColumnType column, int stage, int gems, string? refusal)
    {
        // Empties this drawer first, so the last case finds it claimed. Its 5 gems are in the
        // wallet before the count begins.
        Collect(CryptoVaultColumnType.Free, 2);
        int before = Gems;

        Collect(column, stage);

        Assert.Equal(gems, Gems - before);
        Assert.Equal(refusal is not null, lobby.Loop.Scenes.All<QuickPopUpWindow>().Count > 0);
        // At level 7 stage 3 is reached and stage 4, which needs level 10, is not. Expensive 4 is
        // also in an unpaid column, yet the answer is "locked": the level is what the player is
        // told of first.
        Assert.True(refusal is null || lobby.Shows(Localize.Key(refusal)));
        // A refused drawer stays uncollected, except the one that is refused because it was
        // collected before.
        Assert.Equal(refusal is null or "floating.text.claimed", vault.IsRewardCollected(0, column, stage));
    }

    [Fact]
    public void The_vault_calls_until_every_open_drawer_is_empty_and_again_with_a_new_level_or_column()
    {
        foreach (CryptoVaultColumnType column in new[] { CryptoVaultColumnType.Free, CryptoVaultColumnType.Cheap })
        {
            for (int stage = 1; stage <= 3; stage++)
            {
                // Asked before each of the six claims, so the vault has to call down to the last
                // full drawer.
                Assert.True(vault.HasRewardsToCollect());
                Collect(column, stage);
            }
        }

        Assert.False(vault.HasRewardsToCollect());
        // Level 10 reaches the fourth row, which adds one drawer to each of the two open columns.
        LevelUpTo(10);
        Assert.True(vault.HasRewardsToCollect());
        Collect(CryptoVaultColumnType.Free, 4);
        Collect(CryptoVaultColumnType.Cheap, 4);
        Assert.False(vault.HasRewardsToCollect());

        int opened = 0;
        lobby.Resolve<ICryptoVaultEventEmitter>().ColumnOpened += (_, _) => opened++;
        vault.OpenColumn(0, CryptoVaultColumnType.Expensive);
        // Opening a column that is already open raises no second event, so the count stays at 1.
        vault.OpenColumn(0, CryptoVaultColumnType.Expensive);
        Assert.Equal((true, 1), (vault.HasRewardsToCollect(), opened));
    }

    [Fact]
    public void Enter_opens_one_drawer_after_the_other_and_then_leads_out()
    {
        // At level 7 the rows 1 to 3 are reached in two open columns, which makes the six drawers
        // counted below.
        lobby.Resolve<IWindowBuilder>().Open<CryptoVaultWindow>();
        lobby.Play(1);

        // Shows the first one; opens each of the six and takes what was in it; shows the way out.
        Press(1 + (6 * 2) + 1);
        Assert.False(vault.HasRewardsToCollect());
        Assert.Single(lobby.Loop.Scenes.All<CryptoVaultWindow>());
        Press(1);
        Assert.Empty(lobby.Loop.Scenes.All<CryptoVaultWindow>());

        void Press(int times)
        {
            // Three seconds pass after each press, so that the next one meets the screen the last
            // one led to.
            for (int i = 0; i < times; i++)
            {
                lobby.Press(Key.Enter);
                lobby.Play(3);
            }
        }
    }

    [Fact]
    public void Who_pays_for_a_column_has_it_for_good()
    {
        using var game = new TestGame(withPlayMoney: true);
        game.WaitForLobby();
        game.Resolve<IWindowBuilder>().Open<CryptoVaultWindow>();
        game.Play(1);

        game.Tap("$9.99");
        game.Tap("Pay");
        game.Play(1);
        // The purchase brings up a window of rewards, which has to go before the prices in the
        // vault are looked at.
        game.Resolve<IWindowCloser>().CloseWindow<RewardsWindow>();
        game.Play(3);

        Assert.True(game.Resolve<ICryptoVault>().IsColumnOpened(0, CryptoVaultColumnType.Expensive));
        // The bought column shows its price no more, while the other is still for sale.
        Assert.Equal((true, false), (game.Shows("$4.99"), game.Shows("$9.99")));
    }

    [Fact]
    public void A_smaller_stage_begins_the_next_vault()
    {
        // Stage 1 after stage 4 starts a second tab, and stage 2 stays in it: four rows and two.
        Rows.Process(new CryptoVaultRewardConfig { Stage = 1 });
        Rows.Process(new CryptoVaultRewardConfig { Stage = 2 });

        Assert.Equal([4, 2], lobby.Resolve<ICryptoVaultConfig>().Tabs.Select(tab => tab.Count));
    }

    private int Gems => (int)lobby.Resolve<IWallet>().GetAmountOf<HardCurrency>();

    /// <summary>
    /// The result is dropped, since the tests look at the wallet and the pop-ups. A refusal has to
    /// outlast the 1.5 seconds played after the claim to be found by them.
    /// </summary>
    private void Collect(CryptoVaultColumnType column, int stage)
    {
        lobby.Play(3);
        _ = vault.CollectReward(0, column, stage);
        lobby.Play(0.5);
        lobby.Loop.Scenes.All<RewardsWindow>().ForEach(window => window.Close());
        lobby.Play(1);
    }

    /// <summary>
    /// Loads a save with the wanted level, so no experience has to be earned for it.
    /// </summary>
    private void LevelUpTo(int level) =>
        ((ISaveable)lobby.Resolve<IPlayerLevelProvider>()).Deserialize(new PlayerLevelSaveData { Level = level }, default);
}
