using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Ticking;

/// <summary>From here on every service that ticks exists.</summary>
public sealed class TickLauncher : ModuleLauncher
{
    [Inject]
    private IResolver Resolver { get; set; } = null!;

    public override void Launch() => Resolver.Resolve<ITickProvider>();
}
