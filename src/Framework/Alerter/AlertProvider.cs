namespace Brightloom.Framework.Alerter;

/// <inheritdoc cref="IAlertProvider"/>
internal sealed class AlertProvider : IAlertProvider
{
    private readonly List<IAlerter> alerters = [];

    public event Action<string>? Alerted;

    public bool CanBeAlerted(string id) => alerters.Find(alerter => alerter.Id == id) is { } found
        ? found.Alerted
        : throw new ArgumentException($"Can not find alerter '{id}', only: {string.Join(", ", alerters.Select(alerter => alerter.Id))}.");

    public void RegisterAlerter(IAlerter alerter)
    {
        alerters.Add(alerter);
        alerter.AlerterUpdated += () => Alerted.Raise(alerter.Id);
    }
}
