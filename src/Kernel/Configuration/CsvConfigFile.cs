namespace Keystave.Configuration;

/// <summary>
/// One row of a table. Its public properties are the columns: whole numbers, floats, texts, booleans, enumerations, and
/// lists of them, which take the cells of several columns of the same name. One that may be null may be left empty.
/// </summary>
public interface ICsvRecord;

/// <summary>A row that is told where it stands, so that what is found wrong with it later can be found in the file.</summary>
public interface IKnowsLine : ICsvRecord
{
    /// <summary>Counted from 1 in the whole file.</summary>
    int Line { get; set; }
}

/// <summary>A table that keeps all its rows in the order of the file.</summary>
public class TableConfigFile<T> : CsvConfigFile<T>
    where T : ICsvRecord, new()
{
    public List<T> Values { get; } = [];

    protected override void ProcessInternal(T record) => Values.Add(record);
}

/// <summary>A table whose rows go into maps of its own; where the list of rows is enough, take <see cref="TableConfigFile{T}"/>.</summary>
public abstract class CsvConfigFile<T> : ConfigFile, ICsvConfigFile
    where T : ICsvRecord, new()
{
    public Type RecordType => typeof(T);

    public void Process(ICsvRecord record) => ProcessInternal((T)record);

    protected abstract void ProcessInternal(T record);
}

/// <summary>A configuration that is filled from a table; derive from <see cref="CsvConfigFile{T}"/>.</summary>
public interface ICsvConfigFile
{
    Type RecordType { get; }

    void Process(ICsvRecord record);
}

/// <summary>
/// On a table that keeps nothing of its record objects: one of them serves for all rows. A cell that a row leaves out
/// then has the value of the row before.
/// </summary>
public interface IRecycleCsvRecord;
