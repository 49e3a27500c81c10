/*
 * Checks the wallet's sums through its balance, its change events and its save data. Open starts
 * collecting the changes before a test touches the wallet, so the list holds them from the first
 * one on. Each test has its own lobby and its own list.
 */
using Brightloom.Vantra.Meta.Economy;
using Brightloom.Vantra.Meta.Economy.Accounts;
using Keystave.Saves;

namespace Brightloom.Vantra.Tests.Meta.Economy;

public sealed class WalletTests
{
    private readonly List<AccountChangedArgs> changes = [];

    /// <summary>
    /// With 3 free and 10 paid, a price of 5 takes the 3 free and 2 of the paid, which leaves 0 and
    /// 8.
    /// </summary>
    [Theory]
    [InlineData(3, 10, 5, 0, 8, 3, 2)]
    [InlineData(10.5, 0, 10.5, 0, 0, 10.5, 0)]
    [InlineData(10, 5, 4, 6, 5, 4, 0)]
    [InlineData(0, 0, 0, 0, 0, 0, 0)]
    public void What_was_free_is_spent_first(double free, double paid, double price, double freeLeft, double paidLeft, double ofFree, double ofPaid)
    {
        IWallet wallet = Open(new TestLobby());
        // The origin decides the side: Free counts as free, and Unknown counts as paid.
        wallet.Add(Gold(free), ResourceOrigin.Free);
        wallet.Add(Gold(paid), ResourceOrigin.Unknown);

        wallet.Spend(Gold(price));

        // The spent amounts stand twice because this is the first spending, so the change and the
        // totals are the same.
        Assert.Equal(
            new AccountChangedArgs(SoftCurrency.Instance, freeLeft, paidLeft, ofFree, ofPaid, ofFree, ofPaid, AccountChangeReason.Spend),
            changes[^1]);
        Assert.Equal(freeLeft + paidLeft, wallet.GetAmountOf<SoftCurrency>().Value);

        wallet.Refund(Gold(price), ResourceOrigin.Unknown);

        // A refund also takes back the totals spent, so a returned price does not count as spent.
        Assert.Equal((0, 0), (changes[^1].TotalSpentFree.Value, changes[^1].TotalSpentPaid.Value));
        Assert.Equal(free + paid, wallet.GetAmountOf<SoftCurrency>().Value);
    }

    [Theory]
    [InlineData(101)]
    [InlineData(-1)]
    [InlineData(double.NaN)]
    [InlineData(double.PositiveInfinity)]
    public void What_cannot_be_paid_changes_nothing(double amount)
    {
        IWallet wallet = Open(new TestLobby());
        wallet.Add(Gold(100), ResourceOrigin.Unknown);

        Assert.ThrowsAny<Exception>(() => wallet.Spend(Gold(amount)));
        // 101 is merely more than the player has and would be fine to add. The other amounts are
        // no valid sums, so adding and refunding must refuse them too.
        if (amount != 101)
        {
            Assert.ThrowsAny<Exception>(() => wallet.Add(Gold(amount), ResourceOrigin.Unknown));
            Assert.ThrowsAny<Exception>(() => wallet.Refund(Gold(amount), ResourceOrigin.Unknown));
        }

        Assert.Equal(100, wallet.GetAmountOf<SoftCurrency>().Value);
        // The one change is the first Add. Refused calls must not report any.
        Assert.Single(changes);
    }

    [Fact]
    public void A_save_keeps_large_amounts_and_currencies_that_this_version_does_not_know()
    {
        var wallet = (ISaveable)Open(new TestLobby());
        wallet.Deserialize(
            new WalletSaveData
            {
                Accounts =
                [
                    new AccountSaveModel { Currency = "gold", AmountPaid = 5_000_000_000, SpentFree = 7 },
                    new AccountSaveModel { Currency = " ", AmountPaid = 1 },
                    new AccountSaveModel { Currency = "moonstones", AmountFree = 4 },
                    new AccountSaveModel { Currency = "HardCurrency", AmountFree = -20, AmountPaid = 3 },
                ],
            },
            default);

        var saved = (WalletSaveData)wallet.Serialize();

        // Gold is saved under its type's name, and its 5 billion exceeds the range of int. The
        // account with a blank name is dropped, the negative free amount counts as 0 and leaves 3,
        // and the unknown moonstones are kept, after the known currencies.
        Assert.Equal(
            [("SoftCurrency", 5_000_000_000, 7), ("HardCurrency", 3, 0), ("moonstones", 4, 0)],
            saved.Accounts.Select(account => (account.Currency, account.Amount, account.SpentFree)));
    }

    private static Currency Gold(double amount) => CurrencyExt.Of<SoftCurrency>(amount);

    private IWallet Open(TestLobby lobby)
    {
        // Listens before the wallet is handed out, so the first Add is noted as well.
        lobby.Resolve<IWalletEventsEmitter>().AccountValueChanged += changes.Add;
        return lobby.Resolve<IWallet>();
    }
}
