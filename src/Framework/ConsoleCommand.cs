using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework;

/// <summary>
/// What a developer can type. Mark the class with <see cref="ConsoleCommandAttribute"/>; its services come by constructor.
/// </summary>
public abstract class ConsoleCommand
{
    /// <summary>One line: its arguments and what it does.</summary>
    public abstract string Help { get; }

    /// <param name="args">The words after the command's own. Whatever is wrong with them may throw.</param>
    public abstract void Execute(IReadOnlyList<string> args, IConsoleOutput output);
}

/// <summary>On a <see cref="ConsoleCommand"/>: the words, in lower case, that a developer types for it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ConsoleCommandAttribute(params string[] words) : KeystaveAttribute
{
    public IReadOnlyList<string> Words => words;
}

[ConsoleCommand("help")]
public sealed class HelpCommand(IInstanceProvider instances) : ConsoleCommand
{
    public override string Help => "- print help";

    public override void Execute(IReadOnlyList<string> args, IConsoleOutput output)
    {
        foreach ((ConsoleCommandAttribute marker, Type type) in Types.AnnotatedWith<ConsoleCommandAttribute>().WithParent(typeof(ConsoleCommand)))
        {
            string help = instances.GetInstance<ConsoleCommand>(type).Help;
            output.Write($"<color=white><i>{string.Join(' ', marker.Words)}</i></color> <color=grey>{help}</color>");
        }
    }
}
