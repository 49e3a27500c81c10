/*
 * What is known of the internet; Pending comes first, so a status not yet set is Pending.
 */
namespace Brightloom.Framework.Connectivity.Internet;

public enum InternetStatus
{
    /// <summary>Nobody knows yet.</summary>
    Pending,
    Available,
    Unavailable,
}
