namespace Brightloom.Framework.Alerter;

/// <summary>All alerters by their ids.</summary>
public interface IAlertProvider
{
    /// <summary>The alerter with this id may have changed its mind.</summary>
    event Action<string>? Alerted;

    bool CanBeAlerted(string id);

    void RegisterAlerter(IAlerter alerter);
}
