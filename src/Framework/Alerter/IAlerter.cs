namespace Brightloom.Framework.Alerter;

/// <summary>
/// Knows whether the player can do something at one place of the lobby, such as taking a free gift. Mark the class with
/// <see cref="AlertAttribute"/>; an <see cref="AlerterView"/> shows it.
/// </summary>
public interface IAlerter
{
    string Id { get; }

    bool Alerted { get; }

    /// <summary><see cref="Alerted"/> may have changed.</summary>
    event Action AlerterUpdated;
}
