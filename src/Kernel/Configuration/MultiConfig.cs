namespace Keystave.Configuration;

/// <summary>Collects the entries of a multi configuration, whatever their interface.</summary>
internal abstract class MultiConfig
{
    public abstract void Add(string id, ConfigFile config);
}
