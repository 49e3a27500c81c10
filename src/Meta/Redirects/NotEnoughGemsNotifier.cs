/*
 * Ties the shared shortage notifier to HardCurrency and its gems window.
 */
namespace Brightloom.Vantra.Meta.Redirects;

internal sealed class NotEnoughGemsNotifier(IWindowBuilder windows, IOpenWindowsGetter openWindows)
    : NotEnoughCurrencyNotifier<HardCurrency, NotEnoughGemsWindow>(windows, openWindows);
