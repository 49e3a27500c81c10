/*
 * Tells the alert system when the loom has something the player can pay for, once for stats and
 * once for perks. Neither alerter stores a result: wallet, purchase and level events only raise
 * AlerterUpdated, and Alerted works the answer out afresh when read.
 */
using Brightloom.Framework.Alerter;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Brightloom.Vantra.Meta.Experience;

namespace Brightloom.Vantra.Meta.Growth;

/// <summary>Calls when the next stat evolution can be had.</summary>
[Alert]
internal sealed class StatEvolutionAvailableAlerter : IAlerter
{
    private readonly IEvolvedStatsAmountProvider bought;
    private readonly IPlayerLevelProvider player;
    private readonly IWallet wallet;

    public StatEvolutionAvailableAlerter(
        IEvolvedStatsAmountProvider bought,
        IStatEvolutionEventsEmitter purchases,
        IPlayerLevelProvider player,
        IPlayerLevelEventsEmitter levels,
        IWallet wallet,
        IWalletEventsEmitter balances)
    {
        (this.bought, this.player, this.wallet) = (bought, player, wallet);
        // One subscription for each thing Alerted reads: the next evolution, the level and the
        // balance. A new condition there needs its own event here, or the alert goes stale.
        purchases.StatUpgraded += () => AlerterUpdated.Raise();
        levels.LevelUp += _ => AlerterUpdated.Raise();
        balances.AccountValueChanged += _ => AlerterUpdated.Raise();
    }

    public event Action? AlerterUpdated;

    public string Id => "StatEvolve";

    /// <summary>
    /// False when nothing is left to buy, as Next is then null. Exactly the required level and the
    /// exact price are enough.
    /// </summary>
    public bool Alerted =>
        bought.Next is { } next && player.Level >= next.Level && wallet.GetAmountOf<SoftCurrency>() >= next.Price;
}

/// <summary>Calls when the player has the yarn for the next perk, also if they must reach its level first.</summary>
[Alert]
internal sealed class PerksAvailableAlerter : IAlerter
{
    private readonly IActivePerksProvider perks;
    private readonly IWallet wallet;

    public PerksAvailableAlerter(IActivePerksProvider perks, IPerksEventEmitter purchases, IWallet wallet, IWalletEventsEmitter balances)
    {
        (this.perks, this.wallet) = (perks, wallet);
        purchases.StatUpgraded += () => AlerterUpdated.Raise();
        balances.AccountValueChanged += _ => AlerterUpdated.Raise();
    }

    public event Action? AlerterUpdated;

    public string Id => "Perks";

    /// <summary>
    /// The level isn't compared here, which is why no level event is subscribed above.
    /// </summary>
    public bool Alerted => perks.Next is { } next && wallet.GetAmountOf<Atom>() >= next.PriceAtoms;
}
