using Brightloom.Engine.Frame;

namespace Brightloom.Engine.Scenes;

/// <summary>A component that follows what others did in this step: called after the entity world, before layout.</summary>
public interface ILateUpdated
{
    void LateUpdate(FrameClock clock);
}
