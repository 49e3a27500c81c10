/*
 * Carries the wallet's accounts in the save; without the member "accounts" the list stays empty.
 */
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy.Accounts;

public sealed class WalletSaveData : SaveComponent
{
    public override string Name => "Wallet";

    [JsonProperty("accounts")]
    public List<AccountSaveModel> Accounts { get; set; } = [];
}
