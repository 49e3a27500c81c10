using Brightloom.Engine.Frame;

namespace Brightloom.Engine.Scenes;

/// <summary>A component that does something every step while it is active, after its start.</summary>
public interface IUpdated
{
    void Update(FrameClock clock);
}
