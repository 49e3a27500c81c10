namespace Keystave.Configuration;

/// <summary>A table that keeps all its rows in the order of the file.</summary>
public class TableConfigFile<T> : CsvConfigFile<T>
    where T : ICsvRecord, new()
{
    public List<T> Values { get; } = [];

    protected override void ProcessInternal(T record) => Values.Add(record);
}
