/*
 * Builds records from the callbacks of a CSV parser and hands each to the table at its line end.
 * The state moves from Header to Values, with a detour through Metadata if its opening mark
 * appears. Header cells fix the columns and their setters, and later cells are matched to them by
 * position alone. Column stays set when a setter throws, so the caller can name the place.
 */
using System.Reflection;
using Keystave.Csv;

namespace Keystave.Configuration.Formats;

/// <summary>Makes a record of each row of a table and gives it to the configuration.</summary>
internal sealed class CsvRows(ICsvConfigFile table) : ICsvParsingVisitor
{
    private readonly PropertyInfo[] properties = table.RecordType.GetProperties();
    private readonly List<(string Name, Action<ICsvRecord, string>? Set)> columns = [];
    private readonly bool recycles = table is IRecycleCsvRecord;
    private Part part = Part.Header;
    private ICsvRecord record = NewRecord(table.RecordType);
    private int index;

    private enum Part
    {
        Metadata,
        Header,
        Values,
    }

    /// <summary>The column of the cell that is being read.</summary>
    public string? Column { get; private set; }

    public void OnCellParsed(string value)
    {
        switch (part)
        {
            case Part.Metadata when value == MetadataHeader.End:
                part = Part.Header;
                break;
            case Part.Header when value == MetadataHeader.Begin:
                part = Part.Metadata;
                break;
            case Part.Header:
                Column = value;
                PropertyInfo? property = Array.Find(properties, property => property.Name.Equals(value, StringComparison.OrdinalIgnoreCase));
                // An unknown column is kept without a setter, so that the positions after it stay
                // right.
                columns.Add((value, property is null ? null : CsvCell.SetterOf(property)));
                break;
            case Part.Values:
                SetCell(value);
                break;
        }
    }

    public void OnLineEnd()
    {
        Column = null;
        if (part == Part.Values)
        {
            table.Process(record);
            // With recycling the table gets the same object for each row, so it must copy what it
            // wants to keep.
            record = recycles ? record : NewRecord(table.RecordType);
            index = 0;
        }
        else if (part == Part.Header && columns.Count > 0)
        {
            // A line end before the first column name doesn't end the header.
            part = Part.Values;
        }
    }

    public void OnFileEnd()
    {
    }

    private static ICsvRecord NewRecord(Type type) => (ICsvRecord)Activator.CreateInstance(type)!;

    private void SetCell(string value)
    {
        if (index == columns.Count)
        {
            // The surplus cell has no column, and the name of the one before would mislead.
            Column = null;
            throw new FormatException($"\"{value}\" is one cell more than the header has columns ({columns.Count}).");
        }

        (Column, Action<ICsvRecord, string>? set) = columns[index++];
        set?.Invoke(record, value);
    }
}
