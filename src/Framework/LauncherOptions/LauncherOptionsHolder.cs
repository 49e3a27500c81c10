using Brightloom.Engine.Scenes;
using Keystave.Commands;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.LauncherOptions;

/// <summary>What developers have chosen in the launcher. A game that started without it has no options.</summary>
public interface ILauncherOptionsHolder
{
    /// <summary>Null if there is none: then the usual holds.</summary>
    T? Get<T>()
        where T : class;

    IReadOnlyList<LauncherOption> GetOptions();
}

/// <inheritdoc cref="ILauncherOptionsHolder"/>
public sealed class LauncherOptionsHolder(SceneHost scenes) : ILauncherOptionsHolder
{
    private readonly IReadOnlyList<LauncherOption> options = [.. scenes.All<PreservedLauncherOptions>().SelectMany(preserved => preserved.Options)];

    public T? Get<T>()
        where T : class => options.OfType<T>().FirstOrDefault();

    public IReadOnlyList<LauncherOption> GetOptions() => options;
}

/// <summary>Carries the choices from the launcher over to the game, on an object that survives the change of scenes.</summary>
public sealed class PreservedLauncherOptions(IReadOnlyList<LauncherOption> options) : Component
{
    public IReadOnlyList<LauncherOption> Options => options;

    /// <summary>For a start without the launcher, with this one box ticked.</summary>
    public static PreservedLauncherOptions With<T>()
        where T : LauncherOption<LauncherCheckboxItem>, new()
    {
        var option = new T();
        ((LauncherCheckboxItem)option.GetItem()).Value = true;
        return new PreservedLauncherOptions([option]);
    }

    protected override bool HasServices => true;
}

/// <summary>Lets the launcher's choices take effect.</summary>
public sealed class ProcessLauncherOptionsCommand(ILauncherOptionsHolder options, IInjector injector) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        foreach (LauncherOption option in options.GetOptions())
        {
            injector.InjectTo(option);
            option.Apply();
        }
    }
}

[Install]
internal sealed class LauncherOptionsInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) =>
        services.Add<ILauncherOptionsHolder>().ImplementedBy<LauncherOptionsHolder>().AsSingleton();
}
