/*
 * Forms a second test module that notes its steps in the Journal and gives the scene context
 * "Stage" services of its own. StartupTests uses it to check launch order, exclusion and services
 * that end with their scene.
 */
using Keystave.Injection;
using Keystave.Modules;
using Keystave.Scenes;

namespace Keystave.Tests.Modules.Extra;

public sealed class ExtraInstaller : ModuleInstaller<ExtraLauncher>
{
    public override void Prepare(IAppSettings settings) => Journal.Current.Lines.Add("prepared Extra");

    public override void Install(IServicesRegistry services)
    {
    }
}

public sealed class ExtraLauncher : ModuleLauncher
{
    /// <summary>
    /// Puts this launch before that of MainLauncher, which keeps the default priority.
    /// </summary>
    public override Priority Priority => Priority.High;

    public override void Launch() => Journal.Current.Lines.Add("launched Extra");
}

[Install]
public sealed class ExtraSceneInstaller : SceneContextInstaller
{
    public override string SceneName => "Stage";

    public override void Install(IServicesRegistry services)
    {
        // This string is what the container passes to the constructor of StageService, so BoundBy
        // reads "Extra".
        services.Add<string>().ImplementedByInstance("Extra");
        services.Add<StageService>().ImplementedBy<StageService>().AsSingleton();
    }
}
