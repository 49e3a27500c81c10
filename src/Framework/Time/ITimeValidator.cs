namespace Brightloom.Framework.Time;

/// <summary>Makes the time of <see cref="IValidatedTimeProvider"/> a validated one.</summary>
public interface ITimeValidator
{
    /// <summary>Asks the time server until it answers, however long that takes; without a server the device is trusted.</summary>
    Task TryValidate();

    void TrustLocalTime();
}
