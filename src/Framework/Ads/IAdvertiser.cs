namespace Brightloom.Framework.Ads;

/// <summary>Shows adverts to players who choose to watch one for a reward.</summary>
public interface IAdvertiser
{
    bool CanShowAd { get; }

    /// <summary>True when it was watched to its end.</summary>
    Task<bool> TryShowAd(AdMetadata? metadata);
}
