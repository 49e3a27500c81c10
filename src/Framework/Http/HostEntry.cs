namespace Brightloom.Framework.Http;

/// <summary>A server and what it serves.</summary>
public sealed class HostEntry
{
    public string Dev { get; set; } = "";

    public string Prod { get; set; } = "";

    /// <summary>Names that clients ask for; "default" serves all others.</summary>
    public string[] Scopes { get; set; } = [];
}
