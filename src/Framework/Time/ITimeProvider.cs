namespace Brightloom.Framework.Time;

/// <summary>The time of day that all services go by, in UTC. It never runs backwards because somebody turned the device's clock back.</summary>
public interface ITimeProvider
{
    DateTime CurrentTime { get; }
}
