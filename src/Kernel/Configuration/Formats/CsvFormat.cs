/*
 * Reads a table into a configuration, one record for each row. Fill takes the metadata first, then
 * CsvRows.Read runs a CsvReader over the whole text, which calls back with every cell and line
 * end. The header's cells become columns with a setter from CsvCell, the cells of later rows go
 * through these setters by position, and OnLineEnd passes the finished record to the table. Line
 * and Column follow the reading, so that Fill can say where an error arose.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using Keystave.Modules;

namespace Keystave.Configuration.Formats;

/// <summary>A table with a header row. Every text that is nothing else is one.</summary>
internal sealed class CsvFormat : IConfigFormat
{
    public bool CanRead(string text) => true;

    public void ReadMetadata(ConfigFile metadata, string text) => MetadataHeader.Read(metadata, text);

    public void Fill(ConfigFile config, string text)
    {
        if (config is not ICsvConfigFile table)
        {
            throw new KeystaveException(
                $"Config {config.GetType().Name} must inherit ICsvConfigFile in order to be filled with values from .csv file");
        }

        MetadataHeader.Read(config, text);
        var rows = new CsvRows(table);
        try
        {
            rows.Read(text);
        }
        catch (Exception error)
        {
            // Errors thrown by the table's own Process end here too. The rows before the bad one
            // have already been processed and stay so.
            throw new ConfigTextException(rows.Line, rows.Column is { } column ? $"column \"{column}\"" : null, error.Message, error);
        }
    }
}

/// <summary>Makes a record of each row of a table and gives it to the configuration.</summary>
internal sealed class CsvRows(ICsvConfigFile table) : ICsvParsingVisitor
{
    private readonly PropertyInfo[] properties = table.RecordType.GetProperties();
    /// <summary>
    /// In the order of the header. A column without a property has a null setter but keeps its
    /// place, or the cells after it would go to the wrong columns.
    /// </summary>
    private readonly List<(string Name, Action<ICsvRecord, string>? Set)> columns = [];
    private readonly bool recycles = table is IRecycleCsvRecord;
    private Part part = Part.Header;
    private ICsvRecord record = NewRecord(table.RecordType);
    private CsvReader? reader;
    /// <summary>
    /// The column of the next cell in this row.
    /// </summary>
    private int index;

    private enum Part
    {
        Metadata,
        Header,
        Values,
    }

    /// <summary>The line of the row that is being read, from 1.</summary>
    public int Line => reader?.Line ?? 0;

    /// <summary>The column of the cell that is being read.</summary>
    public string? Column { get; private set; }

    public void Read(string text)
    {
        // Kept in the field before the reading starts, as Line asks it while callbacks run and
        // after an error.
        reader = new CsvReader(this);
        reader.Read(text);
    }

    public void OnCellParsed(string value)
    {
        // The reader passes over the whole text, metadata included. Cells between the two marks
        // match no case and are dropped here, since MetadataHeader has read them.
        switch (part)
        {
            case Part.Metadata when value == MetadataHeader.End:
                part = Part.Header;
                break;
            case Part.Header when value == MetadataHeader.Begin:
                part = Part.Metadata;
                break;
            case Part.Header:
                // Set before SetterOf, which throws for an unsupported type, so that the error
                // names the column.
                Column = value;
                PropertyInfo? property = Array.Find(properties, property => property.Name.Equals(value, StringComparison.OrdinalIgnoreCase));
                columns.Add((value, property is null ? null : CsvCell.SetterOf(property)));
                break;
            case Part.Values:
                SetCell(value);
                break;
        }
    }

    public void OnLineEnd()
    {
        // An error from Process concerns the row as a whole and shall not name its last column.
        Column = null;
        if (part == Part.Values)
        {
            if (record is IKnowsLine row)
            {
                row.Line = Line;
            }

            table.Process(record);
            // A recycled record comes back with the values of the row before, and a short row
            // leaves them in place. Its table must be done with it when Process returns.
            record = recycles ? record : NewRecord(table.RecordType);
            index = 0;
        }
        else if (part == Part.Header && columns.Count > 0)
        {
            // The line of the closing metadata mark ends in the part Header too, but with no
            // columns yet, so the header is still awaited.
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
            // Column still names the cell before. With three columns, the fourth cell arrives at
            // index 3 and belongs to none.
            Column = null;
            throw new FormatException($"\"{value}\" is one cell more than the header has columns ({columns.Count}).");
        }

        (Column, Action<ICsvRecord, string>? set) = columns[index++];
        set?.Invoke(record, value);
    }
}

/// <summary>Turns the text of a cell into the value of a record's property.</summary>
internal static class CsvCell
{
    public static Action<ICsvRecord, string> SetterOf(PropertyInfo property)
    {
        Type type = property.PropertyType;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            // In lists a comma is a decimal point as well.
            Type item = type.GenericTypeArguments[0];
            // In a list of floats "1,5" becomes 1.5; in a single float property ParseFloat refuses
            // it.
            Func<string, object?> parseItem = item == typeof(float) ? static cell => ParseFloat(cell.Replace(',', '.')) : ParserOf(item);
            return (record, cell) => Append(property, record, parseItem(cell));
        }

        Func<string, object?> parse = ParserOf(type);
        // A property without a setter fails here, while the header is read. Lists don't pass this
        // line, as Append can fill one that the record made itself.
        var setter = MethodInvoker.Create(property.SetMethod ?? throw new KeystaveException($"{property.Name} of {property.DeclaringType!.Name} can't be set"));
        return (record, cell) => setter.Invoke(record, parse(cell));
    }

    /// <summary>
    /// An empty cell is null for an optional type: "" gives null for int?, but an error for int and
    /// false for bool.
    /// </summary>
    private static Func<string, object?> ParserOf(Type type) =>
        type == typeof(string) ? static cell => cell
        : type == typeof(int) ? static cell => ParseInt(cell)
        : type == typeof(float) ? static cell => ParseFloat(cell)
        : type == typeof(bool) ? static cell => cell.Equals("true", StringComparison.OrdinalIgnoreCase)
        : Nullable.GetUnderlyingType(type) is { } optional ? cell => cell.Length == 0 ? null : ParserOf(optional)(cell)
        : type.IsEnum ? cell => ParseEnum(type, cell)
        : throw new KeystaveException($"Type {type.FullName} is not supported for .csv fields currently");

    private static int ParseInt(string cell) => int.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value)
        ? value
        : throw new FormatException($"Types mismatch, value {cell} can not be casted to int");

    private static float ParseFloat(string cell) =>
        float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value)
            ? value
            : throw new FormatException($"Types mismatch, value {cell} can not be casted to float");

    /// <summary>
    /// Spaces are taken out before the comparison, so "Very Rare" finds the member VeryRare. Case
    /// has to match.
    /// </summary>
    private static object ParseEnum(Type type, string cell) => Enum.TryParse(type, cell.Replace(" ", ""), out object? value)
        ? value
        : throw new FormatException(
            $"Can not set enum value {cell} to enum of type {type.FullName}. Variants are: {string.Join(",", Enum.GetNames(type))}");

    private static void Append(PropertyInfo property, ICsvRecord record, object? item)
    {
        // Only a record without a list gets a new one; otherwise the item joins those already
        // there.
        if (property.GetValue(record) is not IList items)
        {
            items = (IList)Activator.CreateInstance(property.PropertyType)!;
            property.SetValue(record, items);
        }

        items.Add(item);
    }
}
