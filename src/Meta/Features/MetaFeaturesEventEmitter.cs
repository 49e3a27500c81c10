/*
 * Passes a feature's id on to all current subscribers; without any, nothing happens.
 */
namespace Brightloom.Vantra.Meta.Features;

/// <inheritdoc cref="IMetaFeaturesEventEmitter"/>
internal sealed class MetaFeaturesEventEmitter : IMetaFeaturesEventEmitter, IMetaFeaturesEventInvoker
{
    public event Action<string>? Refresh;

    public void InvokeRefresh(string feature) => Refresh?.Invoke(feature);
}
