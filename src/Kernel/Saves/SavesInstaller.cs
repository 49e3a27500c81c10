using Brightloom.Engine.Resources;
using Brightloom.Engine.Tasks;
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Saves.Format;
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

/// <summary>
/// The first record of each kind takes milliseconds to write and to read, the later ones next to nothing. So another thread
/// rehearses both while the launch does other things.
/// </summary>
public sealed class SavesLauncher : ModuleLauncher
{
    /// <summary>After the modules that add converters.</summary>
    public override Priority Priority => Priority.Lowest;

    [Inject]
    private SaveProcessor Processor { get; set; } = null!;

    [Inject]
    private SaveSerializer Serializer { get; set; } = null!;

    [Inject]
    private UserFolder Folder { get; set; } = null!;

    public override void Launch() => Rehearse().Forget();

    private async Task Rehearse()
    {
        // Read here and now: the other thread must not hold a file that the loading wants to move.
        byte[][] files = [.. LocalSaveWorker.FilesIn(Folder).Select(File.ReadAllBytes)];
        SaveModel save = Processor.GetEmptySave();
        await Task.Run(() =>
        {
            foreach (byte[] file in files)
            {
                try
                {
                    save = Serializer.ConvertFromBytes(file);
                }
                catch (Exception)
                {
                    // The loading meets the damage again: it tells of it and keeps the file.
                }
            }

            Serializer.ConvertFromBytes(Serializer.ConvertToBytes(save).Value);
        });
    }
}

/// <summary>While it is suspended nothing is written.</summary>
[AppFeature]
public sealed class SavesFeature : AppFeature
{
    public override string Id => "feature.saves";

    public override bool SupportsSuspension => true;
}
