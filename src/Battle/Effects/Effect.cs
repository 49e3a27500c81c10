using System.Reflection;
using Keystave.Commands;
using Keystave.Configuration;
using Keystave.Injection;
using Keystave.Json;
using Keystave.Modules;
using Keystave.Scenes;

namespace Brightloom.Vantra.Battle.Effects;

/// <summary>
/// Something special about a run: a <see cref="Buff"/> or a <see cref="Debuff"/>. Its public properties are read from the
/// configuration; what it changes in the run it has injected.
/// </summary>
public abstract class Effect
{
    public string Id => GetType().GetCustomAttribute<EffectConfigAttribute>()!.Id;

    /// <summary>It works without being mentioned to the player.</summary>
    public virtual bool IsHidden => false;

    /// <summary>Called once, when the hero is there and before the first wave is.</summary>
    public abstract void Apply();

    internal Effect Copy() => (Effect)MemberwiseClone();
}

/// <summary>Helps the player.</summary>
public abstract class Buff : Effect;

/// <summary>Makes the run harder.</summary>
public abstract class Debuff : Effect;

/// <summary>On an <see cref="Effect"/>: its id, which is also the "type" of its entry in the configuration.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EffectConfigAttribute(string id) : IdAttribute(id);

/// <summary>How strong each effect is.</summary>
[Config("effects", typeof(EffectsConfig))]
public interface IEffectsConfig
{
    /// <summary>The ids of all that can be had.</summary>
    IEnumerable<string> Ids { get; }

    /// <summary>One of its own for each run.</summary>
    Effect Get(string id);
}

/// <inheritdoc cref="IEffectsConfig"/>
public sealed class EffectsConfig : ConfigFile, IEffectsConfig
{
    public List<Effect?> EffectsConfigs { get; set; } = [];

    IEnumerable<string> IEffectsConfig.Ids => EffectsConfigs.OfType<Effect>().Select(effect => effect.Id);

    public Effect Get(string id) => EffectsConfigs.Find(effect => effect?.Id == id)?.Copy()
        ?? throw new ArgumentException($"There is no effect {id}: it needs an entry in the configuration \"effects\".");
}

/// <summary>All effects of one run. Register those that should hold for it while it is being prepared.</summary>
public sealed class EffectRegistry
{
    private readonly List<Effect> effects = [];

    public IReadOnlyList<Effect> Effects => effects;

    public void Register(Effect effect) => effects.Add(effect);
}

/// <summary>Puts what is special about this run into effect.</summary>
public sealed class ApplyEffectsCommand(EffectRegistry registry, Container services) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        foreach (Effect effect in registry.Effects)
        {
            services.Inject(effect);
            effect.Apply();
        }
    }
}

/// <summary>Lets the configuration hold effects.</summary>
[Install]
public sealed class EffectsInstaller : ModuleInstaller<EffectsInstaller.Launcher>
{
    public override void Install(IServicesRegistry services)
    {
    }

    public sealed class Launcher(IConfigsConfigurator configs) : ModuleLauncher
    {
        public override void Launch() => configs.RegisterConverter(new EffectsConfigsConverter());
    }
}

public sealed class EffectsConfigsConverter : AttributedObjectsConverter<EffectConfigAttribute, Effect>;

/// <summary>Binds what the effects of one run need.</summary>
[Install]
public sealed class EffectsStageInstaller : SceneContextInstaller
{
    public override string SceneName => "Stage";

    public override void Install(IServicesRegistry services)
    {
        services.Add<EffectRegistry>().ImplementedBy<EffectRegistry>().AsSingleton();
        services.Add<ForesightPerkProcessor, IStageStartedListener>().ImplementedBy<ForesightPerkProcessor>().AsSingleton();
    }
}
