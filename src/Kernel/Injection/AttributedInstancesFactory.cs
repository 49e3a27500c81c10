using Keystave.Modules;

namespace Keystave.Injection;

/// <summary>Creates, with its services, one instance of every class that carries a marker.</summary>
public interface IAttributedInstancesFactory<TAttribute, out TParent>
    where TAttribute : KeystaveAttribute
{
    /// <summary>New instances at each enumeration: keep the list you make of them.</summary>
    IEnumerable<TParent> GetInstances();
}

/// <inheritdoc cref="IAttributedInstancesFactory{TAttribute, TParent}"/>
internal sealed class AttributedInstancesFactory<TAttribute, TParent>(IInstanceProvider instanceProvider)
    : IAttributedInstancesFactory<TAttribute, TParent>
    where TAttribute : KeystaveAttribute
{
    public IEnumerable<TParent> GetInstances() =>
        Types.AnnotatedWith<TAttribute>().WithParent(typeof(TParent)).TypesOnly().Select(instanceProvider.GetInstance<TParent>);
}
