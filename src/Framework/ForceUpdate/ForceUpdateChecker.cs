namespace Brightloom.Framework.ForceUpdate;

/// <inheritdoc cref="IForceUpdateChecker"/>
public sealed class ForceUpdateChecker(IForceUpdateConfig config) : IForceUpdateChecker
{
    public bool IsForceUpdatedNeeded(string version) => Version.Parse(version) < Version.Parse(config.MinSupportedVersion);
}
