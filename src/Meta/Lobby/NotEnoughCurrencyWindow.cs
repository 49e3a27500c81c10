namespace Brightloom.Vantra.Meta.Lobby;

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

/// <summary>Says how much is missing and offers the way to more.</summary>
/// <param name="textKey">Its texts: the heading, the message with the amount, and the button.</param>
internal abstract class NotEnoughCurrencyWindow(ICurrencyType currency, string textKey) : Window<MissingAmount>
{
    private readonly TaskCompletionSource<bool> answer = new();

    /// <summary>True when the player went there; closing the window in any other way is a no.</summary>
    public Task<bool> Answer => answer.Task;

    protected override Element Build() => new WindowPanel(Localize.Key(textKey + ".header"), Close)
    {
        Content =
        [
            new Icon(currency.Icon, 200),
            new Label(Localize.Key(textKey + ".body", WindowOptions.Amount.ToExactText()), TextRoles.Name) { Width = Length.Fill, Wraps = true },
            new ActionButton(Localize.Key(textKey + ".go"), Go) { Width = Length.Fill, Tone = ButtonTone.Call },
        ],
    };

    /// <summary>False when the player can't go there yet; they are told why and stay.</summary>
    protected virtual bool CanGo() => true;

    /// <summary>Shows the player where there is more.</summary>
    protected abstract void LeadToMore();

    protected override void BeforeClosing() => answer.TrySetResult(false);

    private void Go()
    {
        if (!CanGo())
        {
            return;
        }

        // First, as the way may close all windows, and closing this one is a no.
        answer.TrySetResult(true);
        LeadToMore();
        Close();
    }
}

/// <summary>What a <see cref="NotEnoughCurrencyWindow"/> has to say.</summary>
internal record MissingAmount(Amount Amount);

/// <inheritdoc/>
internal sealed record MissingAmount<TWindow>(Amount Amount) : MissingAmount(Amount), IWindowOptions<TWindow>
    where TWindow : NotEnoughCurrencyWindow;

internal sealed class NotEnoughCoinsNotifier(IWindowBuilder windows, IOpenWindowsGetter openWindows)
    : NotEnoughCurrencyNotifier<SoftCurrency, NotEnoughCoinsWindow>(windows, openWindows);

/// <summary>Gold is earned in battles.</summary>
internal sealed class NotEnoughCoinsWindow(ILobbyTabsSwitcher tabs) : NotEnoughCurrencyWindow(SoftCurrency.Instance, "info.notEnoughCoins")
{
    protected override void LeadToMore() => tabs.SwitchTo(LobbyTabType.Battle);
}

internal sealed class NotEnoughGemsNotifier(IWindowBuilder windows, IOpenWindowsGetter openWindows)
    : NotEnoughCurrencyNotifier<HardCurrency, NotEnoughGemsWindow>(windows, openWindows);

internal sealed class NotEnoughGemsWindow(IShopOpener shop) : NotEnoughCurrencyWindow(HardCurrency.Instance, "info.notEnoughGems")
{
    protected override bool CanGo() => shop.LetsIn();

    protected override void LeadToMore() => shop.OpenGemsShop();
}

internal sealed class NotEnoughAtomNotifier(IWindowBuilder windows, IOpenWindowsGetter openWindows)
    : NotEnoughCurrencyNotifier<Atom, NotEnoughAtomsWindow>(windows, openWindows);

/// <summary>Moon yarn is won in trials.</summary>
internal sealed class NotEnoughAtomsWindow(ILobbyTabsSwitcher tabs) : NotEnoughCurrencyWindow(Atom.Instance, "info.notEnoughAtoms")
{
    protected override void LeadToMore() => tabs.SwitchTo(LobbyTabType.Trials);

    protected override void OnBackgroundClick() => Close();
}

/// <summary>There is no place that sells them.</summary>
internal sealed class NotEnoughSilverKeysNotifier(IQuickPopUp popUp) : INotEnoughCurrencyNotifier
{
    public bool CanNotifyAbout(ICurrencyType type) => type is SilverKey;

    public Task NotifyAbout(Amount missing)
    {
        popUp.Notify(Localize.Key("info.notEnough.silverKeys"));
        return Task.CompletedTask;
    }
}
