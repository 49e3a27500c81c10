/*
 * Binds the shared notifier to soft currency and its own window.
 */
namespace Brightloom.Vantra.Meta.Redirects;

internal sealed class NotEnoughCoinsNotifier(IWindowBuilder windows, IOpenWindowsGetter openWindows)
    : NotEnoughCurrencyNotifier<SoftCurrency, NotEnoughCoinsWindow>(windows, openWindows);
