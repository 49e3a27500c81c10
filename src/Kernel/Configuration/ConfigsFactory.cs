using Keystave.Configuration.Fetch;
using Keystave.Configuration.Formats;
using Keystave.Injection;
using Keystave.Modules;

namespace Keystave.Configuration;

/// <summary>Fills the objects of declared configurations from the texts of a source.</summary>
internal sealed class ConfigsFactory(ConfigReader reader, IResolver resolver, IInstanceProvider instances)
{
    /// <summary>Fills them in this order and gives them back. An entry of a multi configuration that can't be read is left out.</summary>
    /// <exception cref="KeystaveException">A configuration has no text, or only one that can't be read.</exception>
    public List<ConfigFile> PrepareConfigs(IConfigsFetcher fetcher, IEnumerable<ConfigMeta> metas)
    {
        var texts = new PatchedConfigs(fetcher);
        var prepared = new List<ConfigFile>();
        var damaged = new List<string>();
        foreach (ConfigMeta meta in metas)
        {
            string[] keys = [.. texts.Keys.Where(meta.Includes)];
            if (keys.Length == 0 && !(meta.IsMultiConfig && meta.IsOptional))
            {
                throw meta.Missing();
            }

            object service = resolver.Resolve(meta.ServiceType);
            foreach (string key in keys)
            {
                if (Read(meta, key, texts, out string problem) is not { } fresh)
                {
                    damaged.AddRange(meta.IsMultiConfig ? [] : [$"{key}, {problem}"]);
                }
                else if (service is MultiConfig entries)
                {
                    entries.Add(key[meta.Key.Length..], fresh);
                    prepared.Add(fresh);
                }
                else
                {
                    var config = (ConfigFile)service;
                    config.TakeOver(fresh);
                    prepared.Add(config);
                }
            }
        }

        return damaged.Count == 0 ? prepared : throw new KeystaveException(
            $"The game can't do without these files in Configs/:\n{string.Join('\n', damaged)}");
    }

    /// <summary>
    /// Reads a text into a new object. One that came from outside and can't be read costs nobody the game: it is given up,
    /// and the text that ships with the game serves.
    /// </summary>
    private ConfigFile? Read(ConfigMeta meta, string key, PatchedConfigs texts, out string problem)
    {
        problem = "";
        while (texts.Find(key) is { } text)
        {
            try
            {
                var fresh = instances.GetInstance<ConfigFile>(meta.ImplementationType);
                reader.Fill(fresh, text);
                return fresh;
            }
            catch (Exception error)
            {
                problem = error.Message;
                Log.Error($"Error while processing {key}:");
                Log.Error(text);
                Log.Error(error.ToString());
                if (!texts.Reject(key))
                {
                    return null;
                }
            }
        }

        return null;
    }
}

/// <summary>The configurations that took effect in this run, in the order in which they were read.</summary>
public interface IConfigsRegistry
{
    IReadOnlyList<ConfigFile> AllConfigs { get; }

    void Register(ConfigFile config);
}

/// <inheritdoc cref="IConfigsRegistry"/>
internal sealed class ConfigsRegistry : IConfigsRegistry
{
    private readonly List<ConfigFile> configs = [];

    public IReadOnlyList<ConfigFile> AllConfigs => configs;

    public void Register(ConfigFile config) => configs.Add(config);
}
