using System.Runtime.InteropServices;

namespace Brightloom.Desktop.Machine;

/// <summary>The language that the player's system speaks. .NET doesn't know it here: the game runs without cultures.</summary>
public static class SystemLanguage
{
    private const int LongestName = 85;

    /// <summary>"de-AT" or "de_AT.UTF-8"; "en" when the system doesn't say.</summary>
    public static string Tag => (OperatingSystem.IsWindows() ? AskWindows() : AskEnvironment()) is { Length: > 0 } tag and not ("C" or "POSIX" or "C.UTF-8")
        ? tag
        : "en";

    private static string? AskEnvironment() => new[] { "LC_ALL", "LC_MESSAGES", "LANG" }
        .Select(Environment.GetEnvironmentVariable)
        .FirstOrDefault(value => !string.IsNullOrEmpty(value));

    private static string AskWindows()
    {
        char[] name = new char[LongestName];
        int length = GetUserDefaultLocaleName(name, name.Length);
        return new string(name, 0, Math.Max(0, length - 1));
    }

    [DllImport("kernel32", CharSet = CharSet.Unicode)]
    private static extern int GetUserDefaultLocaleName([Out] char[] name, int length);
}
