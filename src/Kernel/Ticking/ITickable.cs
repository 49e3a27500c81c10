namespace Keystave.Ticking;

/// <summary>A service of the application that does something every frame. Services of a scene use <see cref="ITickProvider"/>.</summary>
public interface ITickable
{
    void Tick();
}
