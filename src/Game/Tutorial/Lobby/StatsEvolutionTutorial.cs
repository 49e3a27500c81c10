using Brightloom.Framework.Tutorial;
using Brightloom.Vantra.Battle.Stage;
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;
using Brightloom.Vantra.Meta.Features;
using Brightloom.Vantra.Meta.Growth;
using Brightloom.Vantra.Meta.Progression;

namespace Brightloom.Vantra.Tutorial.Lobby;

/// <summary>The loom makes the hero stronger: the first thing to do with the gold of the first night.</summary>
[Tutorial]
internal sealed class StatsEvolutionTutorial(
    IStatsEvolutionConfig config,
    IEvolvedStatsAmountProvider bought,
    IWallet wallet,
    IPlayerLevelProvider player,
    ICurrentEpisodeProvider episodes,
    IBestStageTimeProvider best,
    IMetaFeaturesConfig features,
    SceneHost scenes) : LobbyTutorial("evo_stats")
{
    /// <summary>Before all others.</summary>
    public override Priority Priority => Priority.Highest + 1;

    public override bool BlocksSave => true;

    /// <summary>The player knows nothing yet but the loom: there is only one way to go on.</summary>
    private bool IsFirstRunNext =>
        episodes.LastOpenedEpisode.Number < 2 && best.CurrentStageBestTime.TotalMinutes < features.ShopAndEquipTutorialUnlockMinute;

    protected override void PrepareSteps()
    {
        // Who has been at the loom before needs no help.
        StatEvolutionData[] purchases = bought.TotalUpgrades > 0 ? [] : [.. ListPurchases()];
        if (purchases.Length > 0)
        {
            AddStep("Ensure can buy", "can_buy_evo", isTechnical: true).WithAction(new EnsureCurrencyAmountAction<SoftCurrency>(purchases[0].Price));
        }

        AddStep("Evolutions unlocked", "evolve_unlocked").Announce(Feature);
        AddTap("Evo button", "evo_open", "evo_button", isTechnical: true);
        foreach (StatEvolutionData _ in purchases)
        {
            AddStep("Wait for a bubble", "bubble_open", isTechnical: true)
                .WithWindow<BlockInteractionWindow>(manualClose: true)
                .WithDelay(0.9f)
                .WithAction(() => scenes.First<EvolveItemsScrollView>()!.KeepOffering())
                .CloseWindow<BlockInteractionWindow>();
            AddTap("Buy an upgrade", "evolve_open", "evo_buy");
        }

        AddTap("Fight button", "fight_open", "fight", delay: 1);
        if (IsFirstRunNext)
        {
            AddTap("Play button", "start_episode", "play");
        }
    }

    /// <summary>What the player can pay for, at most all of the first level.</summary>
    private IEnumerable<StatEvolutionData> ListPurchases()
    {
        StatEvolutionData first = config.AllEvolutions[0];
        int gold = Math.Max((int)wallet.GetAmountOf<SoftCurrency>(), first.Price);
        return config.AllEvolutions.TakeWhile(row => row.Level == first.Level && row.Level <= player.Level && (gold -= row.Price) >= 0);
    }
}
