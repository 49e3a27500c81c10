using Brightloom.Engine.Scenes;
using Keystave.Injection;

namespace Brightloom.Framework.Alerter;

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
