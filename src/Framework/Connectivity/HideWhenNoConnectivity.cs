/*
 * Ties an object's Active flag to the connectivity checker from its creation to its destruction.
 */
using Brightloom.Engine.Scenes;
using Keystave.Injection;

namespace Brightloom.Framework.Connectivity;

/// <summary>Shows its object only while there is a connection.</summary>
public sealed class HideWhenNoConnectivity : Component
{
    [Inject]
    private IConnectivityChecker ConnectivityChecker { get; set; } = null!;

    protected override void OnCreated()
    {
        ConnectivityChecker.ConnectivityChanged += Show;
        // The event comes only on a change, so the state at creation has to be read once here.
        Show(ConnectivityChecker.IsConnected());
    }

    /// <summary>
    /// The checker is a singleton and would otherwise keep calling Show on a destroyed object.
    /// </summary>
    protected override void OnDestroyed() => ConnectivityChecker.ConnectivityChanged -= Show;

    private void Show(bool isConnected) => Object.Active = isConnected;
}
