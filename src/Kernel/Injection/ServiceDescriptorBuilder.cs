/*
 * Writes each word of a binding into one shared Descriptor and returns itself under the interface
 * that offers the next word. A type binding that stops before its scope leaves it Unset, which
 * Validate rejects.
 */
namespace Keystave.Injection;

/// <summary>Completes a descriptor that is already registered, word by word.</summary>
internal class ServiceDescriptorBuilder(params Type[] interfaceTypes) : IFromBinding, IToTypeBinding, IToInstanceBinding
{
    public ServiceDescriptor Descriptor { get; } = new(interfaceTypes);

    public IToTypeBinding ImplementedBy<T>() => ImplementedBy(typeof(T));

    public IToTypeBinding ImplementedBy(Type type)
    {
        Descriptor.ImplementationType = type;
        return this;
    }

    public IToInstanceBinding ImplementedByInstance<T>(T toObject)
        where T : notnull
    {
        // Needs no scope afterwards: Validate asks for one only when ImplementationType is set.
        Descriptor.ImplementationObject = toObject;
        return this;
    }

    public void AsSingleton() => Descriptor.Scope = ServiceScope.Singleton;

    public void AsTransient() => Descriptor.Scope = ServiceScope.Transient;

    public IToInstanceBinding QueueInstanceForInjection()
    {
        Descriptor.QueueForInjection = true;
        return this;
    }
}
