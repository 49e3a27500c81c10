namespace Brightloom.Framework.Configuration;

/// <summary>One place that remote configurations come from.</summary>
/// <param name="DatabaseUrl">A folder, as in "file:///home/me/remote".</param>
public sealed record CloudAppConfig(Uri DatabaseUrl);
