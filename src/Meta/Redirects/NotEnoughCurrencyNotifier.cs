namespace Brightloom.Vantra.Meta.Redirects;

/// <summary>Puts aside what is open and shows a window that leads to more of a currency; who declines is back where they were.</summary>
internal abstract class NotEnoughCurrencyNotifier<TCurrency, TWindow>(IWindowBuilder windows, IOpenWindowsGetter openWindows)
    : INotEnoughCurrencyNotifier
    where TCurrency : ICurrencyType
    where TWindow : NotEnoughCurrencyWindow
{
    public bool CanNotifyAbout(ICurrencyType type) => type is TCurrency;

    public async Task NotifyAbout(Amount missing)
    {
        IReadOnlyList<Window> open = openWindows.CurrentWindows;
        Window[] seen = [.. open.Where(window => window.IsShown)];
        Array.ForEach(seen, window => window.Hide());

        if (await windows.Open(new MissingAmount<TWindow>(missing)).Answer)
        {
            foreach (Window window in open)
            {
                window.Close();
            }
        }
        else
        {
            Array.ForEach(seen, window => window.Show());
        }
    }
}
