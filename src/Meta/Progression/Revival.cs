using Brightloom.Framework;
using Brightloom.Vantra.Meta.Economy.Accounts;

namespace Brightloom.Vantra.Meta.Progression;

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
        && (wallet.GetAmountOf<RevivalCoin>() >= config.RevivalStartCostInCoins + (config.RevivalIncrementCostInCoins * (tryNumber - 1))
            || wallet.GetAmountOf<HardCurrency>() >= config.RevivalCostInGems
            || advertiser.CanShowAd);
}

[Config("revival", typeof(RevivalConfig))]
public interface IRevivalConfig
{
    bool Enabled { get; }

    /// <summary>The hero can't be revived before the player has opened this episode.</summary>
    int EnableFromEpisode { get; }

    /// <summary>Price of a run's first revival.</summary>
    int RevivalStartCostInCoins { get; }

    /// <summary>How much more each further one in the same run costs.</summary>
    int RevivalIncrementCostInCoins { get; }

    /// <summary>Price of any revival for who pays in gems instead.</summary>
    int RevivalCostInGems { get; }
}

public sealed class RevivalConfig : ConfigFile, IRevivalConfig
{
    public bool Enabled { get; set; }

    public int EnableFromEpisode { get; set; }

    public int RevivalStartCostInCoins { get; set; }

    public int RevivalIncrementCostInCoins { get; set; }

    public int RevivalCostInGems { get; set; }
}

[Install]
internal sealed class RevivalInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IRevivalUnlockedProvider>().ImplementedBy<RevivalUnlockedProvider>().AsSingleton();
}
