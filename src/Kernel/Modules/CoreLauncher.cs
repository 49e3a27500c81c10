using Keystave.Injection;

namespace Keystave.Modules;

/// <summary>Initializes every service that asks for it, before any other module is launched.</summary>
public sealed class CoreLauncher : ModuleLauncher
{
    public override Priority Priority => Priority.Highest;

    [Inject]
    private IReadOnlyList<IInitializable> Initializables { get; set; } = null!;

    public override void Launch()
    {
        foreach (IInitializable initializable in Initializables.OrderByDescending(initializable => initializable.InitializationPriority))
        {
            initializable.Initialize();
        }
    }
}
