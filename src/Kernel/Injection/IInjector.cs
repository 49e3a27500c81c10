namespace Keystave.Injection;

/// <summary>Fills objects that the container did not create itself.</summary>
public interface IInjector
{
    /// <summary>Fills the injected members of an object; of a scene object, those of all components on it and below it.</summary>
    void InjectTo(object o);
}
