using Brightloom.Engine.Frame;
using Brightloom.Framework.Analytics;
using Keystave.Commands;
using Keystave.Configuration;
using Keystave.Injection;

namespace Brightloom.Framework.Configuration;

/// <summary>Says where this game's remote configurations come from.</summary>
[Config("cloud_app", typeof(CloudConfig), LocalOnly = true)]
public interface ICloudConfig
{
    /// <summary>Null when the game is to use its own files only.</summary>
    CloudAppConfig? GetAppConfig(bool isDevelopment);
}

/// <inheritdoc cref="ICloudConfig"/>
public sealed class CloudConfig : ConfigFile, ICloudConfig
{
    public CloudAppConfig? AndroidDebug { get; set; }

    public CloudAppConfig? AndroidRelease { get; set; }

    public CloudAppConfig? GetAppConfig(bool isDevelopment) => isDevelopment ? AndroidDebug : AndroidRelease;
}

/// <summary>One place that remote configurations come from.</summary>
/// <param name="DatabaseUrl">A folder, as in "file:///home/me/remote".</param>
public sealed record CloudAppConfig(Uri DatabaseUrl);

/// <summary>
/// Lets the game take remote configurations if "cloud_app" names a place for them. As shipped it names none.
/// </summary>
public sealed class RegisterCloudAppInstanceCommand(
    ICloudConfig config, IConfigsConfigurator configurator, GameLoop loop, ILazyGetter<IAnalytics> analytics) : ExecutableCommand
{
    protected override void ExecuteInternal()
    {
        if (configurator.RemoteFetcher is not null)
        {
            Log.Warning("There already is a source of remote configurations; it must not be registered twice.");
        }
        else if (config.GetAppConfig(isDevelopment: loop.Platform.Resources.AreSources) is { } app)
        {
            configurator.RegisterRemoteFetcher(
                new CloudConfigFetcher(new RemoteConfigFolder(app.DatabaseUrl.LocalPath), analytics.Value, loop));
        }
    }
}
