using Keystave.Configuration;
using Keystave.Injection;
using Keystave.Modules;

namespace Brightloom.Framework.ForceUpdate;

/// <summary>Tells whether a version of the game is too old to be played.</summary>
public interface IForceUpdateChecker
{
    bool IsForceUpdatedNeeded(string version);
}

/// <inheritdoc cref="IForceUpdateChecker"/>
public sealed class ForceUpdateChecker(IForceUpdateConfig config) : IForceUpdateChecker
{
    public bool IsForceUpdatedNeeded(string version) => Version.Parse(version) < Version.Parse(config.MinSupportedVersion);
}

[Config("force_update", typeof(ForceUpdateConfig))]
public interface IForceUpdateConfig
{
    /// <summary>Three numbers, "1.4.0": older versions can't be played any more.</summary>
    string MinSupportedVersion { get; }
}

public sealed class ForceUpdateConfig : ConfigFile, IForceUpdateConfig
{
    public string MinSupportedVersion { get; set; } = "0.0.0";
}

[Install]
public sealed class ForceUpdateInstaller : ModuleInstaller
{
    public override void Install(IServicesRegistry services)
    {
        services.Add<IForceUpdateChecker>().ImplementedBy<ForceUpdateChecker>().AsSingleton();
        services.Add<UpdateNotice>().ImplementedBy<UpdateNotice>().AsSingleton();
    }
}
