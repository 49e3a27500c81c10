/*
 * Answers at once with an already completed task, so callers never wait.
 */
namespace Brightloom.Framework.Ads;

/// <summary>There are no adverts.</summary>
internal sealed class NoAdvertiser : IAdvertiser
{
    public bool CanShowAd => false;

    public Task<bool> TryShowAd(AdMetadata? metadata) => Task.FromResult(false);
}
