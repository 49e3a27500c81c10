namespace Brightloom.Framework.Time;

/// <summary>A time server.</summary>
public interface INetworkTimeProvider
{
    /// <summary>False when this build names no server: then nothing is ever asked.</summary>
    bool HasServer { get; }

    /// <summary>The time in UTC, or null when there was no answer that can be believed.</summary>
    Task<DateTime?> GetNetworkTime();
}
