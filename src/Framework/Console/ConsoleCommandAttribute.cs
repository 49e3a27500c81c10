using Keystave.Modules;

namespace Brightloom.Framework.Console;

/// <summary>On a <see cref="ConsoleCommand"/>: the words, in lower case, that a developer types for it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ConsoleCommandAttribute(params string[] words) : KeystaveAttribute
{
    public IReadOnlyList<string> Words => words;
}
