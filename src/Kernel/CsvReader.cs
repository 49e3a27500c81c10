using System.Text;

namespace Keystave;

/// <summary>
/// Splits a table into records and cells. It knows nothing of headers and types, and it never rejects a text: a line with
/// an open quotation goes on in the next one, and a record that is still open at the end is dropped.
/// </summary>
public sealed class CsvReader(ICsvParsingVisitor visitor, CsvConfig? config = null)
{
    private readonly CsvConfig config = config ?? CsvConfig.Default;
    private readonly StringBuilder buffer = new();

    /// <summary>The line, counted from 1, on which the record begins that is being read.</summary>
    public int Line { get; private set; }

    public void Read(string csvFileContents)
    {
        int number = 0;
        using var lines = new StringReader(csvFileContents);
        var open = new StringBuilder();
        while (lines.ReadLine() is { } line)
        {
            number++;
            Line = open.Length == 0 ? number : Line;
            bool changes = line.AsSpan().Count('"') % 2 == 1;
            if (open.Length == 0 && !changes)
            {
                ReadRecord(line);
                continue;
            }

            bool ends = open.Length > 0 && changes;
            open.Append(open.Length > 0 ? "\n" : "").Append(line);
            if (ends)
            {
                ReadRecord(open.ToString());
                open.Clear();
            }
        }

        visitor.OnFileEnd();
    }

    private void ReadRecord(string record)
    {
        if (record.Length == 0)
        {
            return;
        }

        for (int position = 0; position < record.Length;)
        {
            visitor.OnCellParsed(record[position] == config.QuotationMark
                ? QuotedCell(record, ref position)
                : PlainCell(record, ref position));
        }

        visitor.OnLineEnd();
    }

    private string PlainCell(string record, ref int position)
    {
        int start = position;
        int end = record.IndexOf(config.Delimiter, start);
        if (end < 0)
        {
            end = record.Length;
        }

        position = end + 1;
        return record[start..end];
    }

    private string QuotedCell(string record, ref int position)
    {
        buffer.Clear();
        position++;
        while (position < record.Length)
        {
            char next = record[position++];
            if (next == config.QuotationMark)
            {
                if (position == record.Length)
                {
                    break;
                }

                // After a quotation mark comes the end of the cell, or a character to be taken as it is: a doubled mark.
                next = record[position++];
                if (next == config.Delimiter)
                {
                    break;
                }
            }

            buffer.Append(next);
        }

        return buffer.ToString();
    }
}

/// <summary>How a table is written.</summary>
/// <param name="NewLineMark">For those who write tables; reading accepts every line end.</param>
public sealed record CsvConfig(char Delimiter, string NewLineMark, char QuotationMark)
{
    public static CsvConfig Default { get; } = new(';', "\r\n", '"');
}

/// <summary>Is told what a <see cref="CsvReader"/> finds, cell by cell.</summary>
public interface ICsvParsingVisitor
{
    void OnCellParsed(string value);

    void OnLineEnd();

    void OnFileEnd();
}
