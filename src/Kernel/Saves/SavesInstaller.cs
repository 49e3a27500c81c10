using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves.Format;
using Keystave.Saves.Loading;
using Keystave.Saves.Scheduling;
using Keystave.Saves.Storage;
using Keystave.Ticking;

[assembly: KeystaveModuleId("keystave.saves", typeof(Keystave.Saves.SavesInstaller))]

namespace Keystave.Saves;

/// <summary>Binds the save system and every service marked with <see cref="SaveableAttribute"/>.</summary>
public sealed class SavesInstaller : ModuleInstaller<SavesLauncher>
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<SaveSettingsSection>().ImplementedByInstance(AppSettings.Get<SaveSettingsSection>()
            ?? throw new KeystaveException("keystave.json has no section \"saves\", which says how saves are written."));

        foreach ((SaveableAttribute attribute, Type type) in Types.AnnotatedWith<SaveableAttribute>().WithParent(typeof(ISaveable)))
        {
            services.Add([.. attribute.BindTo, typeof(ISaveable)]).ImplementedBy(type).AsSingleton();
        }

        foreach (Type type in Types.AnnotatedWith<InstallAttribute>().WithParent(typeof(IncrementalSaveFormatConverter)).TypesOnly())
        {
            services.Add<IncrementalSaveFormatConverter>().ImplementedBy(type).AsSingleton();
        }

        services.Add<ISaveContext, SaveContext>().ImplementedBy<SaveContext>().AsSingleton();
        services.Add<ISaveScheduler, ITickable>().ImplementedBy<SaveScheduler>().AsSingleton();
        services.Add<IFirstSessionChecker, FirstSessionChecker>().ImplementedBy<FirstSessionChecker>().AsSingleton();
        services.Add<ISaveJson>().ImplementedBy<SaveJson>().AsSingleton();
        services.Add<SaveNotices>().ImplementedBy<SaveNotices>().AsSingleton();
        services.Add<SaveGroups>().ImplementedBy<SaveGroups>().AsSingleton();
        services.Add<SaveProcessor>().ImplementedBy<SaveProcessor>().AsSingleton();
        services.Add<SaveVersions>().ImplementedBy<SaveVersions>().AsSingleton();
        services.Add<SaveFormatConverter>().ImplementedBy<SaveFormatConverter>().AsSingleton();
        services.Add<SaveSerializer>().ImplementedBy<SaveSerializer>().AsSingleton();
        services.Add<SaveWorkers>().ImplementedBy<SaveWorkers>().AsSingleton();
    }
}
