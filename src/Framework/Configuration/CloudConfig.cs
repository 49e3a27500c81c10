using Keystave.Configuration;

namespace Brightloom.Framework.Configuration;

/// <inheritdoc cref="ICloudConfig"/>
public sealed class CloudConfig : ConfigFile, ICloudConfig
{
    public CloudAppConfig? AndroidDebug { get; set; }

    public CloudAppConfig? AndroidRelease { get; set; }

    public CloudAppConfig? GetAppConfig(bool isDevelopment) => isDevelopment ? AndroidDebug : AndroidRelease;
}
