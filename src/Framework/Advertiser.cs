using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework;

/// <summary>Shows adverts to players who choose to watch one for a reward.</summary>
public interface IAdvertiser
{
    bool CanShowAd { get; }

    /// <summary>True when it was watched to its end.</summary>
    Task<bool> TryShowAd(AdMetadata? metadata);
}

/// <summary>There are no adverts.</summary>
internal sealed class NoAdvertiser : IAdvertiser
{
    public bool CanShowAd => false;

    public Task<bool> TryShowAd(AdMetadata? metadata) => Task.FromResult(false);
}

/// <summary>Where and why the player watches an advert.</summary>
public sealed record AdMetadata(string ScreenName, string? Reason = null);

[Install]
internal sealed class AdvertisingInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IAdvertiser>().ImplementedBy<NoAdvertiser>().AsSingleton();
}
