/*
 * Lets the compiler check an implementation against the one interface it is bound to, while the
 * untyped base builder fills the descriptor.
 */
namespace Keystave.Injection;

/// <inheritdoc cref="ServiceDescriptorBuilder"/>
internal sealed class TypedServiceDescriptorBuilder<TInterface>() : ServiceDescriptorBuilder(typeof(TInterface)), IFromBinding<TInterface>
{
    IToTypeBinding IFromBinding<TInterface>.ImplementedBy<T>() => ImplementedBy(typeof(T));

    IToInstanceBinding IFromBinding<TInterface>.ImplementedByInstance<T>(T toObject) => ImplementedByInstance(toObject);
}
