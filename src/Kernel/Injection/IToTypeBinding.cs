namespace Keystave.Injection;

/// <summary>The last word of a binding to a class: how long an instance serves.</summary>
public interface IToTypeBinding
{
    void AsSingleton();

    void AsTransient();
}
