/*
 * Tells spending apart from gains; Wallet reports refunds as Add, too.
 */
namespace Brightloom.Vantra.Meta.Economy.Accounts;

public enum AccountChangeReason
{
    Spend = 0,
    Add = 1,
}
