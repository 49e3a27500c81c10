namespace Brightloom.Framework.Ads;

public enum AdType
{
    None,

    /// <summary>The player chooses to watch it for a reward: see <see cref="IAdvertiser"/>.</summary>
    RewardedVideo,

    /// <summary>Fills the screen between two parts of the game.</summary>
    Interstitial,

    /// <summary>A strip at the edge of the screen, while the game goes on.</summary>
    Banner,
}

/// <summary>One kind of adverts.</summary>
public interface IAdsModule
{
    AdType Type { get; }

    /// <summary>One can be shown at once.</summary>
    bool IsAvailable { get; }

    /// <summary>Has the next one loaded.</summary>
    void RequestAd();

    /// <summary>Shows one as soon as it is loaded.</summary>
    void ShowAd();
}

/// <summary>Adverts of the type <see cref="AdType.Interstitial"/>.</summary>
public interface IInterstitialModule : IAdsModule
{
    /// <summary>The game can go on.</summary>
    event Action? InterstitialDismiss;

    /// <summary>It was worth something to who advertises.</summary>
    event Action? InterstitialClick;
}
