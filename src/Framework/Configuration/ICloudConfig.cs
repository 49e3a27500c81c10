using Keystave.Configuration;

namespace Brightloom.Framework.Configuration;

/// <summary>Says where this game's remote configurations come from.</summary>
[Config("cloud_app", typeof(CloudConfig), LocalOnly = true)]
public interface ICloudConfig
{
    /// <summary>Null when the game is to use its own files only.</summary>
    CloudAppConfig? GetAppConfig(bool isDevelopment);
}
