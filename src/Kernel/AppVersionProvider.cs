using System.Reflection;

namespace Keystave;

/// <summary>Knows which build of the game this is.</summary>
public interface IVersionProvider
{
    /// <summary>Three numbers, "1.4.0".</summary>
    string FullVersion { get; }
}

/// <summary>Takes the version from the program that was started.</summary>
internal sealed class AppVersionProvider : IVersionProvider
{
    public string FullVersion { get; } = (Assembly.GetEntryAssembly() ?? typeof(AppVersionProvider).Assembly).GetName().Version!.ToString(3);
}
