/*
 * Prints the words and the help line of each marked command, this one included.
 */
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.Console;

[ConsoleCommand("help")]
public sealed class HelpCommand(IInstanceProvider instances) : ConsoleCommand
{
    public override string Help => "- print help";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        foreach ((ConsoleCommandAttribute marker, Type type) in Types.AnnotatedWith<ConsoleCommandAttribute>().WithParent(typeof(ConsoleCommand)))
        {
            // Help belongs to the instance, so the command has to be obtained with its services
            // first; if that throws, the listing stops there and ConsoleExecutor reports the
            // error.
            string help = instances.GetInstance<ConsoleCommand>(type).Help;
            output.Write($"<color=white><i>{string.Join(' ', marker.Words)}</i></color> <color=grey>{help}</color>");
        }
    }
}
