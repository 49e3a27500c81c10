using Brightloom.Engine.Scenes;

namespace Brightloom.Framework.LauncherOptions;

/// <inheritdoc cref="ILauncherOptionsHolder"/>
public sealed class LauncherOptionsHolder(SceneHost scenes) : ILauncherOptionsHolder
{
    private readonly IReadOnlyList<LauncherOption> options = scenes.First<PreservedLauncherOptions>()?.Options ?? [];

    public T? Get<T>()
        where T : class => options.OfType<T>().FirstOrDefault();

    public IReadOnlyList<LauncherOption> GetOptions() => options;
}
