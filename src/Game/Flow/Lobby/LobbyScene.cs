/*
 * Fills the lobby's scene with its components and defines two of them. LobbyFlowStarter announces
 * the arrival when the scene starts. LatePurchases listens to the store for as long as it exists
 * and hands out pending rewards when a restored purchase is reported.
 */
using Brightloom.Engine.Tasks;
using Brightloom.Vantra.Meta.Economy.Store;
using Brightloom.Vantra.Meta.Rewards.Granting;
using Brightloom.Vantra.Meta.Rewards.Pending;
using Brightloom.Vantra.Tutorial;

namespace Brightloom.Vantra.Flow.Lobby;

/// <summary>Where the player is between battles.</summary>
internal static class LobbyScene
{
    public static void Build(Scene scene, GameLoop loop)
    {
        // The theme's windows are added before the page, which opens windows through its header.
        scene.Add(Theme.Windows(loop.Ui));
        scene.Add(new LobbyPage(loop.Ui));
        scene.Add(new KeepSecrets());
        scene.Add(new LobbyFlowStarter());
        scene.Add(new LatePurchases());
    }
}

/// <summary>In the lobby's scene: tells the game that the player is here.</summary>
internal sealed class LobbyFlowStarter : Component
{
    [Inject]
    private ILobbyFlow LobbyFlow { get; set; } = null!;

    [Inject]
    private IReadOnlyList<IBackToLobbyListener> BackToLobbyListeners { get; set; } = [];

    [Inject]
    private AppLife App { get; set; } = null!;

    protected override void OnStart()
    {
        App.Reach("lobby");
        // The listeners hear of the return before the lobby flow does, so what they do in this
        // call is done when the flow begins.
        foreach (IBackToLobbyListener listener in BackToLobbyListeners)
        {
            listener.OnBackToLobby();
        }

        LobbyFlow.OnEnteredLobby();
    }
}

/// <summary>In the lobby's scene: what was paid earlier and is reported only now comes at once.</summary>
internal sealed class LatePurchases : Component
{
    [Inject]
    private IStoreEventsEmitter StoreEvents { get; set; } = null!;

    [Inject]
    private IRewarder Rewarder { get; set; } = null!;

    [Inject]
    private IPendingRewardsProvider Owed { get; set; } = null!;

    [Inject]
    private Waits Waits { get; set; } = null!;

    protected override void OnCreated() => StoreEvents.PurchaseSuccessful += OnPurchaseSuccessful;

    protected override void OnDestroyed() => StoreEvents.PurchaseSuccessful -= OnPurchaseSuccessful;

    private void OnPurchaseSuccessful(StoreTransaction transaction)
    {
        // Other purchases are passed over here; only restored ones set off the giving.
        if (transaction.IsRestored)
        {
            // The event's handler can't be awaited, so the task runs on by itself.
            GiveInNextFrame().Forget();
        }
    }

    private async Task GiveInNextFrame()
    {
        // Lets the store finish reporting the purchase before rewards are given. The wait is tied
        // to the lifetime of the lobby's object.
        await Waits.NextFrame(Object.Lifetime);
        // Gives everything that is pending, not just what this transaction brought.
        await Rewarder.GiveAllPending(Owed);
    }
}
