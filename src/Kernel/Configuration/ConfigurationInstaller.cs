/*
 * Registers the settings, the services that read configurations, and a singleton for each declared
 * configuration. The ConfigMeta instances bound here are the list that the apply commands and
 * ConfigsReloader are injected with. ConfigsFactory later resolves the objects by ServiceType and
 * fills them.
 */
using Keystave.Configuration.Fetch;
using Keystave.Configuration.Formats;
using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Configuration;

/// <summary>Binds every declared configuration, still with its default values, and what fills them during the launch.</summary>
[Install]
public sealed class ConfigurationInstaller : ModuleInstaller
{
    public override Priority Priority => Priority.Lowest;

    public override void Install(IServicesRegistry services)
    {
        services.Add<ConfigurationSettings>().ImplementedByInstance(AppSettings.Get<ConfigurationSettings>()
            ?? throw new KeystaveException("keystave.json needs a section \"configuration\" with TimeoutSeconds."));
        services.Add<IConfigsConfigurator>().ImplementedBy<ConfigsConfigurator>().AsSingleton();
        services.Add<IConfigsRegistry>().ImplementedBy<ConfigsRegistry>().AsSingleton();
        services.Add<IVersionRunsCounter>().ImplementedBy<LocalVersionsRunCounter>().AsSingleton();
        services.Add<IABTestsReporter>().ImplementedBy<LogAbTestsReporter>().AsSingleton();
        foreach (Type type in new[]
        {
            typeof(ConfigReader), typeof(LocalResourcesFetcher), typeof(AppliedConfigs), typeof(ApplyRules),
            typeof(CombinedConfigsFetcher), typeof(ConfigsFactory), typeof(ConfigsReloader),
        })
        {
            // Singletons, because the fetchers carry state from one command to the next.
            services.Add(type).ImplementedBy(type).AsSingleton();
        }

        foreach (ConfigMeta meta in ConfigMeta.FindAll())
        {
            services.Add<ConfigMeta>().ImplementedByInstance(meta);
            // A multi configuration on IFoo is injected as IMultiConfig<IFoo> and built as
            // MultiConfig<IFoo>; a plain one is built from its ImplementationType. It must be a
            // singleton: the factory fills the object it resolves, and any second one would keep
            // its defaults.
            services.Add(meta.ServiceType)
                .ImplementedBy(meta.IsMultiConfig ? typeof(MultiConfig<>).MakeGenericType(meta.InterfaceType) : meta.ImplementationType)
                .AsSingleton();
        }
    }
}
