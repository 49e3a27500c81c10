/*
 * Holds the servers of the configuration "hosts"; none by default.
 */
using Keystave.Configuration;

namespace Brightloom.Framework.Http;

public sealed class HostsConfig : ConfigFile, IHostsConfig
{
    public HostEntry[] Entries { get; set; } = [];
}
