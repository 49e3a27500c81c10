using Brightloom.Framework.Time;
using Brightloom.Vantra.Meta.Economy.Store;

namespace Brightloom.Vantra.Meta.Events;

/// <summary>Something that goes on in the game for a while.</summary>
public interface IEvent
{
    string Id { get; }

    bool IsActive { get; }

    /// <summary>Zero for one that is over, which may still be active: it is so until the game ends.</summary>
    TimeSpan TimeTillEnd { get; }

    void Activate();

    void Deactivate();
}

/// <summary>An event that has offers in the store for as long as it goes on.</summary>
public interface IEventWithStoreItems : IEvent
{
    /// <summary>Called before the player's state is there: what is offered depends on the plan alone.</summary>
    IEnumerable<StoreItem> GetStoreItems();
}

/// <summary>Base of all kinds of events. Most need none of their own: see <see cref="GenericEvent"/>.</summary>
public abstract class Event<TConfig>(TConfig config) : IEvent
    where TConfig : EventConfig
{
    public string Id => config.Id;

    public bool IsActive { get; private set; }

    public TimeSpan TimeTillEnd
    {
        get
        {
            DateTime now = Time.CurrentTime;
            DateTime end = config.EndsAt ?? now.AddYears(100);
            return end > now ? end - now : TimeSpan.Zero;
        }
    }

    protected TConfig Config => config;

    [Inject]
    private ITimeProvider Time { get; set; } = null!;

    public void Activate()
    {
        if (!IsActive)
        {
            IsActive = true;
            ActivateInternal();
        }
    }

    public void Deactivate()
    {
        if (IsActive)
        {
            IsActive = false;
            DeactivateInternal();
        }
    }

    protected abstract void ActivateInternal();

    protected abstract void DeactivateInternal();
}
