using Brightloom.Engine.Scenes;
using Keystave.Injection;
using Keystave.Modules;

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

/// <summary>On an <see cref="IAlerter"/> that is created at the start of the game.</summary>
public sealed class AlertAttribute : KeystaveAttribute;

/// <summary>All alerters by their ids.</summary>
public interface IAlertProvider
{
    /// <summary>The alerter with this id may have changed its mind.</summary>
    event Action<string>? Alerted;

    bool CanBeAlerted(string id);

    void RegisterAlerter(IAlerter alerter);
}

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

/// <summary>Creates all alerters at the start.</summary>
[Install]
public sealed class AlerterInstaller : ModuleInstaller<AlerterInstaller.Launcher>
{
    public override void Install(IServicesRegistry services) =>
        services.Add<IAlertProvider>().ImplementedBy<AlertProvider>().AsSingleton();

    public sealed class Launcher(IAlertProvider provider, IAttributedInstancesFactory<AlertAttribute, IAlerter> alerters) : ModuleLauncher
    {
        public override void Launch()
        {
            foreach (IAlerter alerter in alerters.GetInstances())
            {
                provider.RegisterAlerter(alerter);
            }
        }
    }
}

/// <summary>
/// Shows a marker on the object it is on while any of the alerters calls for the player:
/// <c>Logic = [new AlerterView(badge, "Perks", "StatEvolve")]</c>
/// </summary>
public sealed class AlerterView(SceneObject marker, params string[] ids) : Component
{
    [Inject]
    private IAlertProvider AlertProvider { get; set; } = null!;

    protected override void OnStart()
    {
        AlertProvider.Alerted += OnAlerted;
        Show();
    }

    protected override void OnDestroyed() => AlertProvider.Alerted -= OnAlerted;

    private void OnAlerted(string id)
    {
        if (ids.Contains(id))
        {
            Show();
        }
    }

    private void Show() => marker.Active = ids.Any(AlertProvider.CanBeAlerted);
}
