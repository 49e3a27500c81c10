namespace Brightloom.Vantra.Meta.Equipment.Outfit;

/// <summary>Says which items the views of the inventory leave out.</summary>
public interface IInventoryViewFilter
{
    bool ShouldHide(IEquipmentItem item);
}

/// <summary>What the hero wears is seen on him.</summary>
internal sealed class HideActiveOutfitFilter(IOutfit outfit) : IInventoryViewFilter
{
    public bool ShouldHide(IEquipmentItem item) => outfit.Get(item.Type) == item;
}

/// <summary>Says which items of the inventory deserve a look.</summary>
public interface IEquipmentViewAlerter
{
    /// <summary>The answers may have changed.</summary>
    event Action? Alerting;

    bool IsAlerted(IEquipmentItem item);
}

/// <summary>Whatever is better than what the hero wears.</summary>
internal sealed class OutfitEquipmentViewAlerter : IEquipmentViewAlerter
{
    private readonly IOutfit outfit;

    public OutfitEquipmentViewAlerter(IOutfit outfit, IOutfitEventsEmitter events)
    {
        this.outfit = outfit;
        events.ItemPutOn += _ => Alerting.Raise();
        events.ItemTakenOff += _ => Alerting.Raise();
    }

    public event Action? Alerting;

    public bool IsAlerted(IEquipmentItem item) => outfit.Get(item.Type) is not { } worn || worn.Grade < item.Grade;
}

[Install]
internal sealed class OutfitInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IInventoryViewFilter>().ImplementedBy<HideActiveOutfitFilter>().AsSingleton();
        services.Add<IEquipmentViewAlerter>().ImplementedBy<OutfitEquipmentViewAlerter>().AsSingleton();
        services.Add<IInventoryViewRefreshRequester>().ImplementedBy<InventoryViewRefreshRequester>().AsSingleton();
    }
}
