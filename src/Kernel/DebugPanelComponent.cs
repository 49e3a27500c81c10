using Brightloom.Engine.Scenes;

namespace Keystave;

/// <summary>Gives an object on a developer panel the name by which the panel finds it.</summary>
public sealed class DebugPanelComponent(string componentName) : Component
{
    public string ComponentName => componentName;
}
