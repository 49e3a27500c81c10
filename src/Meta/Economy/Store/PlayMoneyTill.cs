/*
 * Sells products without a platform: Initialize loads the unconfirmed purchases from the file and
 * tells them again, Buy opens a window, and Ask turns the answer there into PurchaseFailed or into
 * a new purchase. A purchase stays in the unconfirmed list, and so in the file, until Confirm
 * takes it out. Initialize has to come first, because it replaces the list that Buy and Confirm
 * change and write back whole.
 */
using System.Globalization;
using System.Text;
using Brightloom.Engine.Resources;
using Brightloom.Engine.Tasks;
using Brightloom.Framework.LauncherOptions;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy.Store;

/// <summary>
/// Takes play money from developers and tests, and behaves like the till of a platform: it keeps what isn't confirmed in a
/// file of its own. For players it is shut, and nothing is sold for real money.
/// </summary>
internal sealed class PlayMoneyTill(ILauncherOptionsHolder options, UserFolder folder, IWindowBuilder windows, Waits waits) : IPurchasingService
{
    private const string FileName = "till.json";

    /// <summary>How late a purchase is told that the player has it told late.</summary>
    private const float Late = 10;

    private List<PlatformPurchase> unconfirmed = [];

    public event Action<PlatformPurchase>? Purchased;

    public event Action<string, PlatformFailure>? PurchaseFailed;

    private string Path => folder.PathOf(FileName);

    public Task<IReadOnlyList<Product>?> Initialize(IEnumerable<string> productIds)
    {
        // Without the option, or with it unticked, the till answers null, which callers read as a
        // platform that can't be reached; the file isn't touched.
        if (options.Get<PlayMoneyLauncherOption>() is not { Item.Value: true })
        {
            return Task.FromResult<IReadOnlyList<Product>?>(null);
        }

        unconfirmed = File.Exists(Path) ? Read() : [];
        // Not awaited: the purchases are raised from the next frame on, so the caller isn't held
        // up by their handlers.
        ReportUnconfirmed().Forget();
        return Task.FromResult<IReadOnlyList<Product>?>([.. productIds.Select(CreateProduct)]);
    }

    public void Buy(Product product) => Ask(product).Forget();

    public void Confirm(PlatformPurchase purchase)
    {
        // Records compare by value, so a purchase with the same two ids is found even if it is
        // another instance than the one read from the file.
        unconfirmed.Remove(purchase);
        Write();
    }

    private static Product CreateProduct(string id)
    {
        // The price is what follows the last underscore: "gems_pack_4.99" gives 4.99 and the text
        // "$4.99". An id that doesn't end in a number makes Parse throw.
        string price = id[(id.LastIndexOf('_') + 1)..];
        return new Product(id, decimal.Parse(price, CultureInfo.InvariantCulture), "$" + price, "USD");
    }

    private List<PlatformPurchase> Read()
    {
        string text = File.ReadAllText(Path);
        try
        {
            // The text "null", an empty entry or a missing id counts as damage just like broken
            // JSON: the throw leads into the catch below. An empty list is valid.
            return JsonConvert.DeserializeObject<List<PlatformPurchase>>(text) is { } purchases && purchases.TrueForAll(purchase => purchase is { ProductId: not null, TransactionId: not null })
                ? purchases
                : throw new JsonException("No list of purchases.");
        }
        catch (JsonException exception)
        {
            Log.Warning($"The till is damaged and begins empty; what was in it is kept as {UserFolder.SetAside(Path)}: {exception.Message}");
            return [];
        }
    }

    private async Task ReportUnconfirmed()
    {
        await waits.NextFrame();
        // Goes through a copy, because a handler may call Confirm at once, and removing from the
        // list during the loop would make it throw.
        foreach (PlatformPurchase purchase in unconfirmed.ToArray())
        {
            Purchased.Raise(purchase);
        }
    }

    private async Task Ask(Product product)
    {
        PlayMoneyAnswer answer = await windows.Open(new PlayMoneyWindow.Options(product)).Answer;
        if (answer is PlayMoneyAnswer.Cancel or PlayMoneyAnswer.Decline)
        {
            PurchaseFailed.Raise(product.Id, answer == PlayMoneyAnswer.Cancel ? PlatformFailure.UserCancelled : PlatformFailure.PaymentDeclined);
            return;
        }

        var purchase = new PlatformPurchase(product.Id, $"{Guid.NewGuid()}");
        // Stored before anybody is told: if the game closes before the purchase is confirmed, even
        // during the late wait, the next Initialize reports it again.
        unconfirmed.Add(purchase);
        Write();
        if (answer == PlayMoneyAnswer.PayLate)
        {
            // Paying late raises both events for one purchase: first a failure that says it is
            // pending, then, after ten unscaled seconds, Purchased.
            PurchaseFailed.Raise(product.Id, PlatformFailure.ExistingPurchasePending);
            await waits.UnscaledSeconds(Late);
        }

        Purchased.Raise(purchase);
    }

    private void Write() => folder.Write(FileName, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(unconfirmed)));
}

/// <summary>Opens the till for play money: whatever players would pay for can be bought and looked at.</summary>
[Install]
public sealed class PlayMoneyLauncherOption : LauncherOption<LauncherCheckboxItem>
{
    protected override LauncherCheckboxItem CreateItem() => new() { Id = "play_money", Description = "Pay with play money" };
}

internal enum PlayMoneyAnswer
{
    Cancel,
    Pay,
    PayLate,
    Decline,
}

/// <summary>Where a platform would ask for the password.</summary>
internal sealed class PlayMoneyWindow : Window<PlayMoneyWindow.Options>
{
    private readonly TaskCompletionSource<PlayMoneyAnswer> answer = new();

    public Task<PlayMoneyAnswer> Answer => answer.Task;

    protected override UiRootType RootType => UiRootType.Global;

    protected override Element Build() => new WindowPanel("Play money", Close)
    {
        Content =
        [
            new Label($"{WindowOptions.Product.Id}\n{WindowOptions.Product.PriceText}", TextRoles.Name) { Width = Length.Fill, Wraps = true },
            Choice("Pay", PlayMoneyAnswer.Pay, ButtonTone.Call),
            Choice("Pay, but tell the game late", PlayMoneyAnswer.PayLate, ButtonTone.Plain),
            Choice("Have no money", PlayMoneyAnswer.Decline, ButtonTone.Plain),
        ],
    };

    /// <summary>
    /// Closing without a choice counts as Cancel, so Ask doesn't wait forever. After a choice this
    /// changes nothing, since only the first result is kept; that is why Choose sets its answer
    /// before it closes.
    /// </summary>
    protected override void BeforeClosing() => answer.TrySetResult(PlayMoneyAnswer.Cancel);

    private ActionButton Choice(string text, PlayMoneyAnswer chosen, ButtonTone tone) => new(text, () => Choose(chosen)) { Width = Length.Fill, Tone = tone };

    private void Choose(PlayMoneyAnswer chosen)
    {
        answer.TrySetResult(chosen);
        Close();
    }

    public sealed record Options(Product Product) : IWindowOptions<PlayMoneyWindow>;
}
