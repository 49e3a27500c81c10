namespace Brightloom.Vantra.Meta.Features;

/// <summary>For a feature whose own state opens or ends it; others listen to <see cref="IMetaFeaturesEventEmitter"/>.</summary>
public interface IMetaFeaturesEventInvoker
{
    /// <param name="feature">Its id.</param>
    void InvokeRefresh(string feature);
}
