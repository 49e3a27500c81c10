namespace Keystave.Configuration;

/// <summary>A table whose rows go into maps of its own; where the list of rows is enough, take <see cref="TableConfigFile{T}"/>.</summary>
public abstract class CsvConfigFile<T> : ConfigFile, ICsvConfigFile
    where T : ICsvRecord, new()
{
    public Type RecordType => typeof(T);

    public void Process(ICsvRecord record) => ProcessInternal((T)record);

    protected abstract void ProcessInternal(T record);
}
