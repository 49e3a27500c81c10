/*
 * Chooses from a property's type how the text of a cell gets into it, and returns that as a
 * delegate, so that the choice is made once and not for every row. A list of strings collects its
 * cells through Append; other types are parsed and overwritten. An unsupported type fails in
 * SetterOf itself, a cell that doesn't parse only when the delegate runs.
 */
using System.Globalization;
using System.Reflection;
using Keystave.Modules;

namespace Keystave.Configuration.Formats;

/// <summary>Turns the text of a cell into the value of a record's property.</summary>
internal static class CsvCell
{
    public static Action<ICsvRecord, string> SetterOf(PropertyInfo property)
    {
        Type type = property.PropertyType;
        if (type == typeof(List<string>))
        {
            return (record, cell) => Append(property, record, cell);
        }

        Func<string, object> parse =
            type == typeof(string) ? static cell => cell
            : type == typeof(int) ? static cell => ParseInt(cell)
            : type == typeof(float) ? static cell => ParseFloat(cell)
            : type == typeof(bool) ? static cell => cell.Equals("true", StringComparison.OrdinalIgnoreCase)
            : type.IsEnum ? cell => ParseEnum(type, cell)
            : throw new KeystaveException($"Type {type.FullName} is not supported for .csv fields currently");
        // The flag lets an exception from the property's setter through as it is; otherwise a
        // TargetInvocationException would hide its message.
        return (record, cell) => property.SetValue(record, parse(cell), BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    private static int ParseInt(string cell) => int.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out int value)
        ? value
        : throw new FormatException($"Types mismatch, value {cell} can not be casted to int");

    /// <summary>
    /// "1.5" is read alike under every system language, while "1,5" is refused. "1e39" overflows to
    /// infinity and is stopped by IsFinite.
    /// </summary>
    private static float ParseFloat(string cell) =>
        float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value)
            ? value
            : throw new FormatException($"Types mismatch, value {cell} can not be casted to float");

    private static object ParseEnum(Type type, string cell) => Enum.TryParse(type, cell, out object? value)
        ? value
        : throw new FormatException(
            $"Can not set enum value {cell} to enum of type {type.FullName}. Variants are: {string.Join(",", Enum.GetNames(type))}");

    /// <summary>
    /// Columns with the same name add to one list, in the order of the row.
    /// </summary>
    private static void Append(PropertyInfo list, ICsvRecord record, string cell)
    {
        if (list.GetValue(record) is List<string> cells)
        {
            cells.Add(cell);
        }
        else
        {
            list.SetValue(record, new List<string> { cell });
        }
    }
}
