using Keystave.Modules;

namespace Keystave.Injection;

/// <inheritdoc cref="IAttributedInstancesFactory{TAttribute, TParent}"/>
internal sealed class AttributedInstancesFactory<TAttribute, TParent>(IInstanceProvider instanceProvider)
    : IAttributedInstancesFactory<TAttribute, TParent>
    where TAttribute : KeystaveAttribute
{
    public IEnumerable<TParent> GetInstances() =>
        Types.AnnotatedWith<TAttribute>().WithParent(typeof(TParent)).TypesOnly().Select(instanceProvider.GetInstance<TParent>);
}
