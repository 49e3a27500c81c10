using Brightloom.Vantra.Meta.Rewards.Pending;
using Newtonsoft.Json;

namespace Brightloom.Vantra.Meta.Economy.Store;

/// <summary>Remembers in the save what players were promised for their money, and which purchases have given it.</summary>
[Saveable(typeof(PendingPurchasesKeeper))]
internal sealed class PendingPurchasesKeeper : Saveable<PendingPurchasesSaveData>
{
    private readonly TaskCompletionSource loaded = new();
    private PendingPurchasesSaveData state = new();

    /// <summary>Only then it is known what has been given already.</summary>
    public Task WhenLoaded => loaded.Task;

    public override Task Start()
    {
        loaded.TrySetResult();
        return Task.CompletedTask;
    }

    /// <summary>It is about to be paid. What was promised for an earlier try, which came to nothing, doesn't count any more.</summary>
    public void Add(StoreItem item)
    {
        state.Purchases.RemoveAll(purchase => purchase.InAppId == item.InAppId);
        state.Purchases.Add(new PendingPurchaseData
        {
            InAppId = item.InAppId,
            ItemId = item.Id,
            Rewards = [.. item.Content.Select(reward => reward.CreateConfig())],
        });
        ScheduleSave();
    }

    public PendingPurchaseData? Find(string inAppId) => state.Purchases.Find(purchase => purchase.InAppId == inAppId);

    /// <summary>The player gets in this frame what they paid for.</summary>
    public void Complete(PlatformPurchase purchase)
    {
        state.Purchases.RemoveAll(pending => pending.InAppId == purchase.ProductId);
        state.Completed.Add(purchase.TransactionId);
        ScheduleSave();
    }

    public bool IsCompleted(PlatformPurchase purchase) => state.Completed.Contains(purchase.TransactionId);

    public new Task WhenSaved() => base.WhenSaved();

    protected override PendingPurchasesSaveData Serialize() => state;

    protected override void Deserialize(PendingPurchasesSaveData save, DateTime lastSaveTime) => state = save;
}

public sealed class PendingPurchasesSaveData : SaveComponent
{
    public override string Name => "PendingPurchases";

    public List<PendingPurchaseData> Purchases { get; set => field = value ?? []; } = [];

    /// <summary>The platform's ids of all purchases that have given their content.</summary>
    public List<string> Completed { get; set => field = value ?? []; } = [];
}

/// <summary>What somebody wanted to pay for, as it was offered at that moment.</summary>
public sealed class PendingPurchaseData
{
    public string InAppId { get; set; } = "";

    public string ItemId { get; set; } = "";

    [JsonConverter(typeof(OwedRewardsConverter))]
    public IReadOnlyList<RewardConfig> Rewards { get; set; } = [];

    public IReadOnlyList<Reward> CreateContent() => [.. Rewards.Select(reward => reward.CreateReward())];
}
