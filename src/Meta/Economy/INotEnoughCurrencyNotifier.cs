namespace Brightloom.Vantra.Meta.Economy;

/// <summary>Tells the player that a price is too high for them, and where they find more. The first that can do it does.</summary>
public interface INotEnoughCurrencyNotifier
{
    bool CanNotifyAbout(ICurrencyType type);

    /// <param name="missing">What they lack.</param>
    Task NotifyAbout(Amount missing);
}
