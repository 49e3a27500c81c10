/*
 * Sells the columns of a vault and turns such a purchase into an opened column. The store gets two
 * items for each vault, and what an item holds is a VaultColumnReward. When that reward is given,
 * VaultColumnRewardProcessor passes its vault and column to ICryptoVault.OpenColumn, so a column
 * given from a table opens in the same way as a bought one. VaultColumnRewardConfig is the form of
 * the reward for tables, and two providers give it a name, an icon and a grade.
 */
using Brightloom.Vantra.Meta.Economy.Store;

namespace Brightloom.Vantra.Meta.Vault;

/// <summary>Opens a column of a vault for good. As its content is a reward, who bought it has it even if the till answers days later.</summary>
internal sealed class CryptoVaultStoreItem(CryptoVaultOfferConfig offer, int vaultIndex, CryptoVaultColumnType column) : StoreItem(offer.Id, offer.InAppId)
{
    public int VaultIndex => vaultIndex;

    public CryptoVaultColumnType Column => column;

    public override string Category => ExclusiveOffer;

    public override IReadOnlyList<Reward> Content => [new VaultColumnReward(vaultIndex, column)];
}

/// <summary>Puts the offers of all vaults into the store.</summary>
internal sealed class CryptoVaultStoreItems(ICryptoVaultConfig config) : IStoreItemsProvider
{
    /// <summary>
    /// The place of an entry in Offers is the number of its vault, counted from 0, and the window
    /// finds its offers by that number. The order of Offers must therefore match that of the
    /// vaults. A free column gets no item.
    /// </summary>
    public IEnumerable<StoreItem> PrepareStoreItems() => config.Offers.SelectMany((offers, vaultIndex) => new[]
    {
        new CryptoVaultStoreItem(offers.Cheap, vaultIndex, CryptoVaultColumnType.Cheap),
        new CryptoVaultStoreItem(offers.Expensive, vaultIndex, CryptoVaultColumnType.Expensive),
    });
}

public sealed record VaultColumnReward(int VaultIndex, CryptoVaultColumnType Column) : Reward
{
    protected internal override RewardSound Sound => new(Flight: "key_reward", Collect: null);

    public override RewardConfig CreateConfig() => new VaultColumnRewardConfig { VaultIndex = VaultIndex, Column = Column };
}

[RewardConfig("VaultColumn")]
public sealed class VaultColumnRewardConfig : RewardConfig
{
    /// <summary>
    /// CreateConfig needs this constructor, as it fills in the properties by name and without the
    /// shift by one of the other constructor.
    /// </summary>
    public VaultColumnRewardConfig()
    {
    }

    /// <param name="subtype">The column.</param>
    /// <param name="amount">The number of the vault, counted from 1.</param>
    [CsvConfigConstructor]
    public VaultColumnRewardConfig(string subtype, int amount) => (VaultIndex, Column) = (amount - 1, Enum.Parse<CryptoVaultColumnType>(subtype));

    /// <summary>
    /// Counted from 0, unlike in tables: an amount of 1 there becomes 0 here.
    /// </summary>
    public int VaultIndex { get; init; }

    public CryptoVaultColumnType Column { get; init; }

    public override Reward CreateReward() => new VaultColumnReward(VaultIndex, Column);
}

[Install]
internal sealed class VaultColumnRewardProcessor(ICryptoVault vault) : TypedRewardProcessor<VaultColumnReward>
{
    protected override void ProcessInternal(VaultColumnReward reward, RewardGivingType givingType) => vault.OpenColumn(reward.VaultIndex, reward.Column);
}

[Install]
internal sealed class VaultColumnRewardInfoProvider : TypedRewardInfoProvider<VaultColumnReward>
{
    protected override RewardInfo GetViewModelForInternal(VaultColumnReward reward) =>
        new("vault." + reward.Column.ToString().ToLowerInvariant(), "vault.column");
}

[Install]
internal sealed class VaultColumnRewardViewModelProvider : TypedRewardViewModelProvider<VaultColumnReward, RewardViewModel>
{
    protected override RewardViewModel GetViewModelForInternal(VaultColumnReward reward) => new()
    {
        Icon = "Vault/" + reward.Column.ToString().ToLowerInvariant(),
        IsSingle = true,
        Grade = reward.Column == CryptoVaultColumnType.Expensive ? RewardGrade.Legendary : RewardGrade.Epic,
    };
}

[Install]
internal sealed class CryptoVaultInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IStoreItemsProvider>().ImplementedBy<CryptoVaultStoreItems>().AsSingleton();
}
