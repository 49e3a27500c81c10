namespace Brightloom.Vantra.RateUs;

/// <summary>Tells how the player answered.</summary>
public interface IRateUsEventsEmitter
{
    event Action<RateUsResult>? RateUsCompleted;
}
