using Keystave.Modules;

namespace Brightloom.Framework.Connectivity.Internet;

/// <summary>On the <see cref="IInternetCheckerPlatform"/> that this build uses.</summary>
public sealed class InternetCheckerPlatformAttribute : KeystaveAttribute;
