namespace Brightloom.Vantra.Meta.Vault;

/// <summary>What lies in the vaults. The town has one, number 0; the tables may hold more.</summary>
[Config("crypto_vault", typeof(CryptoVaultConfig))]
public interface ICryptoVaultConfig
{
    /// <summary>The drawers of each vault.</summary>
    IReadOnlyList<IReadOnlyList<CryptoVaultRewardConfig>> Tabs { get; }

    /// <summary>What opens the two columns of each vault that are paid for.</summary>
    IReadOnlyList<CryptoVaultOfferTabConfig> Offers { get; }
}

/// <inheritdoc cref="ICryptoVaultConfig"/>
public sealed class CryptoVaultConfig : CompoundConfig, ICryptoVaultConfig
{
    public CryptoVaultRewardsConfig CryptoVaultRewards { get; set; } = new();

    public CryptoVaultOffersConfig CryptoVaultPacks { get; set; } = new();

    IReadOnlyList<IReadOnlyList<CryptoVaultRewardConfig>> ICryptoVaultConfig.Tabs => CryptoVaultRewards.RewardsByTab;

    IReadOnlyList<CryptoVaultOfferTabConfig> ICryptoVaultConfig.Offers => CryptoVaultPacks.OffersByTab;
}

/// <summary>All drawers, one vault after the other: each begins where the number of the stage is smaller than before.</summary>
public sealed class CryptoVaultRewardsConfig : CsvConfigFile<CryptoVaultRewardConfig>
{
    private readonly List<List<CryptoVaultRewardConfig>> tabs = [];

    public IReadOnlyList<IReadOnlyList<CryptoVaultRewardConfig>> RewardsByTab => tabs;

    protected override void ProcessInternal(CryptoVaultRewardConfig row)
    {
        if (tabs.Count == 0 || row.Stage < tabs[^1][^1].Stage)
        {
            tabs.Add([]);
        }

        tabs[^1].Add(row);
    }
}

/// <summary>One row of drawers. Each holds gems or, without any, gold.</summary>
public sealed class CryptoVaultRewardConfig : ICsvRecord
{
    /// <summary>Its number in the vault, by which saves know it.</summary>
    public int Stage { get; set; }

    /// <summary>The player's level at which it can be opened.</summary>
    public int Level { get; set; }

    public int FreeGems { get; set; }

    public int FreeGold { get; set; }

    public int CheapGems { get; set; }

    public int CheapGold { get; set; }

    public int ExpensiveGems { get; set; }

    public int ExpensiveGold { get; set; }

    public Reward GetReward(CryptoVaultColumnType column) => column switch
    {
        CryptoVaultColumnType.Free => Create(FreeGems, FreeGold),
        CryptoVaultColumnType.Cheap => Create(CheapGems, CheapGold),
        CryptoVaultColumnType.Expensive => Create(ExpensiveGems, ExpensiveGold),
        _ => throw new ArgumentOutOfRangeException(nameof(column), column, "A vault has three columns."),
    };

    private static CurrencyPackReward Create(int gems, int gold) =>
        new(new CurrencyPackSummary(gems > 0 ? CurrencyExt.Of<HardCurrency>(gems) : CurrencyExt.Of<SoftCurrency>(gold)));
}

/// <summary>The offers in pairs, one for each vault: the cheap one, then the other.</summary>
public sealed class CryptoVaultOffersConfig : TableConfigFile<CryptoVaultOfferConfig>
{
    public IReadOnlyList<CryptoVaultOfferTabConfig> OffersByTab =>
        [.. Values.Chunk(2).Select(pair => new CryptoVaultOfferTabConfig(pair[0], pair[1]))];
}

public sealed class CryptoVaultOfferConfig : ICsvRecord
{
    public string Id { get; set; } = "";

    /// <summary>Of the product in the platform's store.</summary>
    public string InAppId { get; set; } = "";
}

public sealed record CryptoVaultOfferTabConfig(CryptoVaultOfferConfig Cheap, CryptoVaultOfferConfig Expensive)
{
    /// <summary>Null for the column that is free.</summary>
    public CryptoVaultOfferConfig? For(CryptoVaultColumnType column) => column switch
    {
        CryptoVaultColumnType.Cheap => Cheap,
        CryptoVaultColumnType.Expensive => Expensive,
        _ => null,
    };
}
