namespace Brightloom.Framework.Console;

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
