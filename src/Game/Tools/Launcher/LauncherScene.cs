using System.Reflection;
using Brightloom.Framework.LauncherOptions;
using Brightloom.Vantra.Flow;

namespace Brightloom.Vantra.Tools.Launcher;

/// <summary>Lets developers choose how the game starts. It comes before all services.</summary>
internal static class LauncherScene
{
    public const string Name = "Launcher";

    /// <param name="assemblies">Where options are looked for.</param>
    public static void Build(Scene scene, GameLoop loop, IEnumerable<Assembly> assemblies)
    {
        LauncherOption[] options = [.. assemblies.SelectMany(assembly => assembly.GetTypes()).Where(IsOption).Select(Create)];
        var panel = new LauncherPanel(options, Launch) { Width = 940 };
        scene.Attach(new Canvas(loop.Ui) { Content = [new Backdrop(), panel] });

        void Launch()
        {
            loop.Scenes.Survivors.Add(new PreservedLauncherOptions(options));
            loop.Scenes.Load(SceneNames.Splash);
            loop.Scenes.Unload(scene);
        }
    }

    private static bool IsOption(Type type) =>
        !type.IsAbstract && type.IsAssignableTo(typeof(LauncherOption)) && type.IsDefined(typeof(InstallAttribute));

    private static LauncherOption Create(Type type) => (LauncherOption)Activator.CreateInstance(type)!;
}
