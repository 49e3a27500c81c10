using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Tests.Analytics;

/// <summary>What the container would have found and created.</summary>
internal sealed class Instances<TAttribute, TParent>(params TParent[] all) : IAttributedInstancesFactory<TAttribute, TParent>
    where TAttribute : KeystaveAttribute
{
    public IEnumerable<TParent> GetInstances() => all;
}
