/*
 * Works out the episode packs on offer from the store's items, the last opened episode and the
 * saved ids of packs already bought. The list is computed anew on each read, so progress and
 * purchases show without any cache to reset. Successful purchases arrive through a store event and
 * are saved from there. The registry supplies the packs themselves, one store item for each config
 * record.
 */
using Brightloom.Vantra.Meta.Economy.Store;

namespace Brightloom.Vantra.Meta.Storefront.EpisodePacks;

/// <summary>Knows which packs the player can buy now.</summary>
public interface IAvailableEpisodePacksProvider
{
    /// <summary>Those of all open nights that were not bought yet.</summary>
    IReadOnlyList<EpisodePack> Packs { get; }
}

/// <inheritdoc cref="IAvailableEpisodePacksProvider"/>
[Saveable(typeof(IAvailableEpisodePacksProvider))]
internal sealed class AvailableEpisodePacksProvider(ICurrentEpisodeProvider episodes, IInAppStore store)
    : Saveable<EpisodePacksSaveData>, IAvailableEpisodePacksProvider
{
    private readonly List<string> purchased = [];

    public IReadOnlyList<EpisodePack> Packs
    {
        get
        {
            IEpisodeInfo last = episodes.LastOpenedEpisode;
            // An episode that is still coming soon does not count as reached: if the last opened
            // one is number 5 and coming soon, packs up to 4 are offered, otherwise up to 5.
            int reachable = last.IsComingSoon ? last.Number - 1 : last.Number;
            return [.. store.All<EpisodePack>().Where(pack => pack.Episode <= reachable && !purchased.Contains(pack.Id))];
        }
    }

    /// <summary>
    /// Hands over the live list itself, not a copy.
    /// </summary>
    protected override EpisodePacksSaveData Serialize() => new() { PurchasedPacks = purchased };

    /// <summary>
    /// A null list in the save has already become an empty one in the setter of PurchasedPacks, so
    /// AddRange does not fail on it.
    /// </summary>
    protected override void Deserialize(EpisodePacksSaveData save, DateTime lastSaveTime) => purchased.AddRange(save.PurchasedPacks);

    [Inject]
    private void Listen(IStoreEventsEmitter events) => events.PurchaseSuccessful += purchase =>
    {
        // The event reports purchases of all kinds of store items; only episode packs are
        // remembered here.
        if (purchase.Item is EpisodePack pack)
        {
            purchased.Add(pack.Id);
            ScheduleSave();
        }
    };
}

public sealed class EpisodePacksSaveData : SaveComponent
{
    public override string Name => "EpisodePacks";

    /// <summary>Their ids, in the order in which they were bought.</summary>
    public List<string> PurchasedPacks { get; set => field = value ?? []; } = [];
}

/// <summary>Puts the packs into the catalogue of the store.</summary>
internal sealed class EpisodePacksRegistry(IEpisodePacksConfig config) : IStoreItemsProvider
{
    public IEnumerable<StoreItem> PrepareStoreItems() => config.Values.Select(pack => new EpisodePack(pack));
}

[Install]
internal sealed class EpisodePacksInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IStoreItemsProvider>().ImplementedBy<EpisodePacksRegistry>().AsSingleton();
}
