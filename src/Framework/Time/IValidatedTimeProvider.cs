namespace Brightloom.Framework.Time;

/// <summary>For those who give something away by the day: they wait until the time is known to be right.</summary>
public interface IValidatedTimeProvider : ITimeProvider
{
    bool IsValidated { get; }
}
