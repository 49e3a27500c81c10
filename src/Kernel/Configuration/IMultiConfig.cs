namespace Keystave.Configuration;

/// <summary>All configurations of one kind, by the part of their file names that differs: "3" for "ep_3" of "ep_*".</summary>
public interface IMultiConfig<T>
    where T : class
{
    /// <summary>Null when there is no such file.</summary>
    T? GetById(string id);

    IReadOnlyCollection<T> GetAll();

    IReadOnlyDictionary<string, T> GetAllWithKeys();
}
