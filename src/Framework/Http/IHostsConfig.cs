/*
 * Ties the configuration "hosts" to HostsConfig, which supplies the server entries.
 */
using Keystave.Configuration;

namespace Brightloom.Framework.Http;

[Config("hosts", typeof(HostsConfig))]
public interface IHostsConfig
{
    HostEntry[] Entries { get; }
}
