using Brightloom.Engine.Scenes;

namespace Brightloom.Framework.LauncherOptions;

/// <summary>Carries the choices from the launcher over to the game, on an object that survives the change of scenes.</summary>
public sealed class PreservedLauncherOptions(IReadOnlyList<LauncherOption> options) : Component
{
    public IReadOnlyList<LauncherOption> Options => options;

    protected override bool HasServices => true;
}
