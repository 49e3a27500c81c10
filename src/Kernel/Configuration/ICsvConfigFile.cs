namespace Keystave.Configuration;

/// <summary>A configuration that is filled from a table; derive from <see cref="CsvConfigFile{T}"/>.</summary>
public interface ICsvConfigFile
{
    Type RecordType { get; }

    void Process(ICsvRecord record);
}
