using Brightloom.Engine.Drawing;

namespace Brightloom.Engine.Scenes;

/// <summary>A component that is seen: it adds its pictures to the list that the platform puts on the screen.</summary>
public interface IPainted
{
    /// <summary>Higher layers are painted above lower ones: the arena 0, the interface 100. Read once, when it becomes active.</summary>
    int Layer { get; }

    void Paint(DrawList list);
}
