using Brightloom.Framework.Ads;
using Brightloom.Vantra.Meta.Economy.Accounts;

namespace Brightloom.Vantra.Meta.Progression;

/// <summary>
/// Whether a fallen hero may be brought back to life, and what that costs. The stage counts the revivals of its run, from
/// 1, and names the one it asks for.
/// </summary>
public interface IRevival
{
    /// <summary>Revival coins that the player has.</summary>
    int Coins { get; }

    /// <summary>Changes how often the hero can be revived in a run, until another number takes its place.</summary>
    void SetAdditionalAttempts(int attempts);

    bool IsAvailable(int tryNumber);

    int GetRevivalCoinPrice(int tryNumber);

    int GetRevivalGemsPrice(int tryNumber);

    bool HasEnoughCoinsToRevive(int tryNumber);

    bool HasEnoughGemsToRevive(int tryNumber);

    /// <summary>Pays in revival coins. False if the player couldn't; then they know why.</summary>
    /// <param name="episodeTry">How often the player has begun this episode, for reports.</param>
    Task<bool> TryRevive(int tryNumber, int episodeTry);

    /// <inheritdoc cref="TryRevive"/>
    Task<bool> TryReviveGems(int episodeTry);

    /// <summary>Pays by watching an advert. False if the player didn't.</summary>
    Task<bool> TryReviveAd(int episodeTry);
}

/// <inheritdoc cref="IRevival"/>
internal sealed class Revival(IRevivalConfig config, IRevivalUnlockedProvider unlocked, IWallet wallet, IShop shop) : IRevival
{
    private int additionalAttempts;

    public int Coins => (int)wallet.GetAmountOf<RevivalCoin>();

    public void SetAdditionalAttempts(int attempts) => additionalAttempts = attempts;

    public bool IsAvailable(int tryNumber) => unlocked.IsUnlocked(tryNumber) && tryNumber <= config.RevivalMaxAmount + additionalAttempts;

    public int GetRevivalCoinPrice(int tryNumber) => config.GetCoinPrice(tryNumber);

    public int GetRevivalGemsPrice(int tryNumber) => config.RevivalCostInGems;

    public bool HasEnoughCoinsToRevive(int tryNumber) => Coins >= GetRevivalCoinPrice(tryNumber);

    public bool HasEnoughGemsToRevive(int tryNumber) => (int)wallet.GetAmountOf<HardCurrency>() >= GetRevivalGemsPrice(tryNumber);

    public Task<bool> TryRevive(int tryNumber, int episodeTry) =>
        Buy(new SingleCurrencyPrice(CurrencyExt.Of<RevivalCoin>(GetRevivalCoinPrice(tryNumber))), "revive", episodeTry);

    public Task<bool> TryReviveGems(int episodeTry) =>
        Buy(new SingleCurrencyPrice(CurrencyExt.Of<HardCurrency>(config.RevivalCostInGems)), "revive", episodeTry);

    public Task<bool> TryReviveAd(int episodeTry) => Buy(new AdPrice(new AdMetadata("episode_revive", "revival_ad")), "revival_ad", episodeTry);

    private Task<bool> Buy(IPrice price, string source, int episodeTry) => shop.TryBuy(new ShopTransactionArgs(
        new RevivalPurchasable(price), () => new RewardsMetadata { Source = source, SubSource = $"{episodeTry}" }));
}

/// <summary>One more life for the hero.</summary>
internal sealed record RevivalPurchasable(IPrice Price) : IPurchasable;

[Install]
internal sealed class RevivalPriceProvider : TypedPriceProvider<RevivalPurchasable>
{
    protected override IPrice GetPriceInternal(RevivalPurchasable revival) => revival.Price;
}

/// <summary>Knows whether the player has come far enough to have the hero revived, and could pay for it.</summary>
public interface IRevivalUnlockedProvider
{
    /// <param name="tryNumber">Which revival of the run it would be, from 1.</param>
    bool IsUnlocked(int tryNumber);
}

/// <inheritdoc cref="IRevivalUnlockedProvider"/>
internal sealed class RevivalUnlockedProvider(
    IRevivalConfig config, ICurrentEpisodeProvider episodes, IWallet wallet, IAdvertiser advertiser) : IRevivalUnlockedProvider
{
    public bool IsUnlocked(int tryNumber) =>
        config.Enabled
        && episodes.LastOpenedEpisode.Number >= config.EnableFromEpisode
        && (wallet.GetAmountOf<RevivalCoin>() >= config.GetCoinPrice(tryNumber)
            || wallet.GetAmountOf<HardCurrency>() >= config.RevivalCostInGems
            || advertiser.CanShowAd);
}

[Config("revival", typeof(RevivalConfig))]
public interface IRevivalConfig
{
    bool Enabled { get; }

    /// <summary>The hero can't be revived before the player has opened this episode.</summary>
    int EnableFromEpisode { get; }

    /// <summary>How often he can be revived in one run.</summary>
    int RevivalMaxAmount { get; }

    /// <summary>The same in a trial.</summary>
    int RevivalMaxAmountTrials { get; }

    /// <summary>Price of a run's first revival.</summary>
    int RevivalStartCostInCoins { get; }

    /// <summary>How much more each further one in the same run costs.</summary>
    int RevivalIncrementCostInCoins { get; }

    /// <summary>Price of any revival for who pays in gems instead.</summary>
    int RevivalCostInGems { get; }

    /// <summary>Seconds from the hero's fall until anything is decided.</summary>
    float DelayBeforeDeath { get; }

    int GetCoinPrice(int tryNumber) => RevivalStartCostInCoins + (RevivalIncrementCostInCoins * (tryNumber - 1));
}

public sealed class RevivalConfig : ConfigFile, IRevivalConfig
{
    public bool Enabled { get; set; }

    public int EnableFromEpisode { get; set; }

    public int RevivalMaxAmount { get; set; }

    public int RevivalMaxAmountTrials { get; set; }

    public int RevivalStartCostInCoins { get; set; }

    public int RevivalIncrementCostInCoins { get; set; }

    public int RevivalCostInGems { get; set; }

    public float DelayBeforeDeath { get; set; }
}

[Install]
internal sealed class RevivalInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IRevival>().ImplementedBy<Revival>().AsSingleton();
        services.Add<IRevivalUnlockedProvider>().ImplementedBy<RevivalUnlockedProvider>().AsSingleton();
    }
}
