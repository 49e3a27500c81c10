namespace Brightloom.Vantra.Meta.Economy.Accounts;

public interface IWalletEventsEmitter
{
    /// <summary>After every change of a balance.</summary>
    event Action<AccountChangedArgs>? AccountValueChanged;
}
