/*
 * Registers the settings, the value of the healing booster and the core features, one of each for
 * all battles.
 */
using Brightloom.Vantra.Battle.Abilities.Boosters;
using Brightloom.Vantra.Battle.Core.Features;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Vantra.Battle.Core.Run;

/// <summary>Binds what battles share and what outlives them.</summary>
public sealed class BattleModule : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        // Made at once and handed over as it is, while the container creates the other two itself.
        services.Add<BattleSettings>().ImplementedByInstance(new BattleSettings());
        services.Add<HealBoosterValue>().ImplementedBy<HealBoosterValue>().AsSingleton();
        services.Add<CoreFeatures>().ImplementedBy<CoreFeatures>().AsSingleton();
    }
}
