/*
 * Listens to the scene host's Building event, but only when the resources are the source files. On
 * each event the local fetcher names the keys to handle, and ConfigsFactory prepares the
 * configurations that include them. A plain configuration is refilled in place, so services that
 * already hold it see the new values.
 */
using Brightloom.Engine.Resources;
using Brightloom.Engine.Scenes;
using Keystave.Configuration.Fetch;

namespace Keystave.Configuration;

/// <summary>
/// While developing: what was saved in resources/Configs since is read again before the next scene is built. A file that
/// can't be read leaves its configuration as it was.
/// </summary>
internal sealed class ConfigsReloader : IDisposable
{
    private readonly SceneHost scenes;
    private readonly LocalResourcesFetcher local;
    private readonly CombinedConfigsFetcher combined;
    private readonly ConfigsFactory factory;
    private readonly IReadOnlyList<ConfigMeta> metas;

    public ConfigsReloader(
        ResourceFiles resources,
        SceneHost scenes,
        LocalResourcesFetcher local,
        CombinedConfigsFetcher combined,
        ConfigsFactory factory,
        IReadOnlyList<ConfigMeta> metas)
    {
        this.scenes = scenes;
        this.local = local;
        this.combined = combined;
        this.factory = factory;
        this.metas = metas;
        if (resources.AreSources)
        {
            scenes.Building += ReadAgain;
        }
    }

    /// <summary>
    /// Removing a handler that was never added does nothing, so AreSources needn't be checked here.
    /// </summary>
    public void Dispose() => scenes.Building -= ReadAgain;

    private void ReadAgain(string scene)
    {
        foreach (string key in local.ReadAgain())
        {
            foreach (ConfigMeta meta in metas.Where(meta => meta.Includes(key)))
            {
                try
                {
                    // Prepares the whole configuration, so one changed file of a multi
                    // configuration rereads all its entries.
                    factory.PrepareConfigs(meta.LocalOnly ? local : combined, [meta]);
                    Log.Info($"Read the configuration \"{key}\" again.");
                }
                catch (Exception error)
                {
                    Log.Error($"{error.Message}\nUntil it is mended the game goes on with what it read before.");
                }
            }
        }
    }
}
