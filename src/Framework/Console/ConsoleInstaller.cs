/*
 * Registers ConsoleExecutor as the one shared executor that finds and runs typed commands.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Console;

[Install]
public sealed class ConsoleInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services) => services.Add<IConsoleExecutor>().ImplementedBy<ConsoleExecutor>().AsSingleton();
}
