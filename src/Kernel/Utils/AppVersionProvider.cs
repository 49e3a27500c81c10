using System.Reflection;

namespace Keystave.Utils;

/// <summary>Takes the version from the program that was started.</summary>
internal sealed class AppVersionProvider : IVersionProvider
{
    public string FullVersion { get; } = (Assembly.GetEntryAssembly() ?? typeof(AppVersionProvider).Assembly).GetName().Version!.ToString(3);
}
